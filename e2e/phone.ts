/** What the faked phone is like. */
export interface PhoneSettings {
  platform: 'android' | 'ios';
  /** Whether its reader is set up, or only built in. */
  biometry: 'ready' | 'denied';
  version?: string;
  /** The connection shows another certificate than the pinned one, or lets no probe through until a "probe" event. */
  probe?: 'wrong' | 'silent';
}

/**
 * Runs in the page before the app: answers the app's calls to the phone's plugins. What the phone keeps lies in the
 * browser's local storage. There "refuse" makes the next fingerprint or write fail, and "locked" stands for a reader that
 * has seen too many tries.
 */
export function fakePhone({ platform, biometry, version = '9.0.0', probe }: PhoneSettings): void {
  // The browser's empty page has neither a store nor an app.
  if (origin === 'null') return;
  type Options = Record<string, string>;
  const fails = (what: string) => {
    const isDue = localStorage.getItem('refuse') === what;
    if (isDue) localStorage.removeItem('refuse');
    return isDue;
  };
  const isReady = () => biometry === 'ready' || localStorage.getItem('allowed') !== null;
  const isLocked = () => localStorage.getItem('locked') !== null;
  const key = ({ prefixedKey }: Options) => `phone ${prefixedKey}`;
  // The in-app browser is a tab that tells what it shows, also to an app that was loaded afresh under it.
  const listeners = new Map<string, (event: object) => void>();
  let tab: Window | null = null;
  const followTab = (url = '') => {
    tab = open(url, 'in-app browser');
    localStorage.setItem('browser', 'open');
    let shown = '';
    const timer = setInterval(() => {
      if (tab!.closed) {
        clearInterval(timer);
        localStorage.removeItem('browser');
        listeners.get('browserClosed')?.({});
      } else if (tab!.document.readyState === 'complete' && tab!.location.href !== shown) {
        shown = tab!.location.href;
        listeners.get('browserPageNavigationCompleted')?.({ url: shown });
      }
    }, 50);
  };
  if (localStorage.getItem('browser')) followTab();
  const plugins: Record<string, Record<string, (options: Options) => unknown>> = {
    SecureStorage: {
      internalGetItem: (options) => ({ data: localStorage.getItem(key(options)) }),
      internalSetItem: (options) => {
        if (fails('write')) throw new Error('The key store is locked.');
        localStorage.setItem(key(options), options['data']!);
      },
      internalRemoveItem: (options) => {
        if (fails('remove')) throw new Error('The key store is locked.');
        localStorage.removeItem(key(options));
        return { success: true };
      },
      internalGetPrefixedKeys: ({ prefix }) => ({
        keys: Object.keys(localStorage)
          .filter((name) => name.startsWith(`phone ${prefix}`))
          .map((name) => name.slice('phone '.length)),
      }),
    },
    BiometricAuthNative: {
      // Android says nothing of a locked reader before the prompt.
      checkBiometry: () => ({
        isAvailable: isReady() && !(isLocked() && platform === 'ios'),
        biometryType: platform === 'ios' ? 2 : 3,
        biometryTypes: [platform === 'ios' ? 2 : 3],
        code: !isReady() ? 'biometryNotEnrolled' : isLocked() && platform === 'ios' ? 'biometryLockout' : '',
      }),
      internalAuthenticate: () => {
        if (isLocked()) throw Object.assign(new Error('Too many attempts.'), { code: 'biometryLockout' });
        if (fails('finger')) throw new Error('Not the owner.');
      },
    },
    App: { getInfo: () => ({ version }), minimizeApp: () => localStorage.setItem('aside', 'yes') },
    Device: { getId: () => ({ identifier: 'faked-phone' }) },
    CapacitorHttp: {
      request: () => {
        // A bank that is overloaded shows its certificate, too.
        const answer = { status: 503, data: '', headers: {}, url: '' };
        if (probe === 'wrong') throw new Error('The certificate is not pinned.');
        return probe === 'silent' ? new Promise((resolve) => addEventListener('probe', () => resolve(answer))) : answer;
      },
    },
    Filesystem: {
      checkPermissions: () => ({ publicStorage: 'prompt' }),
      requestPermissions: () => ({ publicStorage: 'denied' }),
      writeFile: ({ path, data, directory }) => {
        if (fails('file')) throw new Error('No space left.');
        localStorage.setItem(`file ${directory}/${path}`, data!);
        return { uri: `file:///${directory}/${path}` };
      },
      deleteFile: ({ path, directory }) => localStorage.removeItem(`file ${directory}/${path}`),
    },
    Share: {
      share: ({ url }) => {
        if (fails('share')) throw new Error('Share canceled');
        localStorage.setItem('shared', url!);
      },
    },
    HeartbeatPlugin: { start: () => ({}), getSyncID: () => ({ syncId: 'faked-sync' }) },
    InAppBrowser: {
      openInWebView: ({ url }) => {
        if (fails('browser')) throw new Error('The web view could not be opened.');
        followTab(url);
      },
      close: () => tab?.close(),
      addListener: () => undefined,
      removeListener: ({ eventName }) => listeners.delete(eventName!),
    },
    NativeSettings: { open: () => localStorage.setItem('settings', 'open') },
    AppTrackingTransparency: { requestPermission: () => ({ status: 'authorized' }) },
  };
  Object.assign(window, {
    CapacitorCustomPlatform: { name: platform, plugins: {} },
    Capacitor: {
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: Object.keys(methods).map((method) => ({
          name: method,
          rtype: method === 'addListener' ? 'callback' : 'promise',
        })),
      })),
      nativeCallback: async (_plugin: string, _method: string, { eventName }: Options, listener: () => void) => {
        listeners.set(eventName!, listener);
        return eventName;
      },
      nativePromise: async (plugin: string, method: string, options: Options) => plugins[plugin]![method]!(options),
    },
  });
}
