// The framework's worker keeps the app's own files. Everything else passes it by: a request that gets no answer must
// look like one, and nothing that the bank says may be kept.
self.addEventListener('fetch', (event) => {
  const { mode, url } = event.request;
  const path = url.startsWith(self.registration.scope) ? url.slice(self.registration.scope.length) : undefined;
  const isOwn =
    path !== undefined && (mode === 'navigate' || /^(assets\/.+|[^/]+\.(js|css|html|json))$/.test(path.split('?')[0]));
  if (!isOwn) event.stopImmediatePropagation();
});

importScripts('./ngsw-worker.js');
