// Speaks for the app where its own code didn't come or breaks. Old browsers run this file, too: it keeps to words that
// all of them know.
(function () {
  var help = document.getElementById('start-help');

  function speak() {
    help.hidden = false;
  }

  function judge(event) {
    if (event.target === window || event.target.type === 'module') speak();
  }

  help.querySelector('button').onclick = function () {
    location.reload();
  };
  addEventListener('error', judge, true);
  // A browser that blocks the storage refuses already to name it, or names nothing.
  try {
    localStorage.getItem('');
    sessionStorage.getItem('');
  } catch (error) {
    document.getElementById('start-failed').hidden = true;
    document.getElementById('start-storage').hidden = false;
    speak();
  }
  // Before 2018 browsers pass the app's code by without a word.
  if (!('noModule' in document.createElement('script'))) speak();
})();
