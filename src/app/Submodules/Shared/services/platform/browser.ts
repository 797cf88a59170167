import { images } from '@shared/utils/config/images';
import { FileService } from '../file/file.service';
import { randomUUID } from '../uuid/uuid.service';
import {
  BiometricCheck,
  BiometricReader,
  DevicePlatform,
  PaymentWindow,
  PaymentWindows,
  PinnedHttp,
  Preferences,
  REMEMBERED_DEVICES,
  SecureStore,
} from './platform';

/** At hand without a wait: every request asks for some of them. */
class BrowserPreferences implements Preferences {
  async get(key: string): Promise<string | null> {
    return localStorage.getItem(this.name(key));
  }

  async set(key: string, value: string): Promise<void> {
    localStorage.setItem(this.name(key), value);
  }

  async remove(key: string): Promise<void> {
    localStorage.removeItem(this.name(key));
  }

  private name(key: string): string {
    return `CapacitorStorage.${key}`;
  }
}

export class BrowserPlatform extends DevicePlatform {
  readonly name = 'web';
  readonly preferences = new BrowserPreferences();

  async installedVersion(): Promise<null> {
    return null;
  }

  async deviceId(): Promise<string> {
    return randomUUID();
  }

  async openPage(url: string): Promise<void> {
    window.open(url, '_blank', 'noopener');
  }

  async saveFile(name: string, data: string): Promise<boolean> {
    const files = new FileService();
    files.downloadFile(files.getBlobFromBase64(data, 'application/pdf'), name);
    return true;
  }

  // What follows exists on phones only.
  async openSettings(): Promise<void> {}
  async leaveApp(): Promise<void> {}
  async putAside(): Promise<void> {}
  async askTracking(): Promise<void> {}
}

/** A tab's own storage: it survives a reload and ends with the tab. */
export class BrowserSecureStore extends SecureStore {
  async read(store: string, key: string): Promise<string | null> {
    return this.area(store).getItem(`${store}.${key}`);
  }

  async has(store: string, key: string): Promise<boolean> {
    return `${store}.${key}` in this.area(store);
  }

  async write(store: string, key: string, value: string): Promise<void> {
    this.area(store).setItem(`${store}.${key}`, value);
  }

  async remove(store: string, key: string): Promise<void> {
    this.area(store).removeItem(`${store}.${key}`);
  }

  async clear(store: string): Promise<void> {
    const area = this.area(store);
    for (const key of Object.keys(area)) if (key.startsWith(`${store}.`)) area.removeItem(key);
  }

  private area(store: string): Storage {
    return store === REMEMBERED_DEVICES ? localStorage : sessionStorage;
  }
}

export class BrowserBiometricReader extends BiometricReader {
  async check(): Promise<BiometricCheck> {
    return { state: 'none' };
  }

  async authenticate(): Promise<void> {
    throw new Error('A browser has no biometric reader.');
  }
}

/** The browser itself judges certificates; there is nothing to probe. */
export class BrowserPinnedHttp extends PinnedHttp {
  async probe(): Promise<void> {}
}

/** How often the app looks whether the payment window is still there, in ms. */
const LOOK = 500;

/** What stands in the tab until the payment page comes: the bank's mark on the app's own ground, and what is going on. */
function showPreparing(page: Document, text: string): void {
  page.documentElement.lang = document.documentElement.lang;
  page.title = text;
  const look = getComputedStyle(document.body);
  const main = page.createElement('main');
  main.style.cssText = `display: grid; gap: 24px; place-content: center; justify-items: center; min-height: 100vh;
    padding: 24px; box-sizing: border-box; font: 600 1.125rem/1.5 ${look.fontFamily}; text-align: center;
    color: ${look.getPropertyValue('--on-dark')}; background: ${look.getPropertyValue('--ink')}`;
  const logo = page.createElement('img');
  logo.src = new URL(images.logo, document.baseURI).href;
  logo.alt = '';
  main.append(logo, text);
  // Phones show a page without this as if it were a wide one, with tiny letters.
  const viewport = page.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width';
  page.head.append(viewport);
  page.body.style.margin = '0';
  page.body.append(main);
}

/** A tab of its own. Once the payment page is in it, a browser only tells whether it is still open. */
export class BrowserPaymentWindows extends PaymentWindows {
  open({ preparing }: { preparing: string }): PaymentWindow | undefined {
    const tab = window.open('', '_blank');
    if (!tab) return undefined;
    // It begins with a copy of this tab's entries, the session's token among them.
    tab.sessionStorage.clear();
    showPreparing(tab.document, preparing);
    return {
      get isClosed() {
        return tab.closed;
      },
      async show(url) {
        if (tab.closed) throw new Error('The payment window was closed before there was a page to show.');
        // The payment page gets no hold of the app.
        tab.opener = null;
        tab.location.replace(url);
        while (!tab.closed) await new Promise((resolve) => setTimeout(resolve, LOOK));
      },
      close: () => tab.close(),
    };
  }

  /** A browser tells nothing of a tab that an earlier page has opened. But who pays there doesn't see this one. */
  async waitForReturn(): Promise<void> {
    while (document.visibilityState === 'hidden')
      await new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }));
  }
}
