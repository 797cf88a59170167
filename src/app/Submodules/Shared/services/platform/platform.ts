/** Entries of the installation, open to read: they outlive runs and clients. */
export interface Preferences {
  /** The entry's text, or null when there is none. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/**
 * What a phone can do and a browser can't, or does otherwise. Services and pages ask for these classes;
 * `platform.providers.ts` decides once, at start-up, which implementation they get.
 */
export abstract class DevicePlatform {
  abstract readonly name: 'android' | 'ios' | 'web';
  /** True in the installed app, false in a browser. */
  get isPhone(): boolean {
    return this.name !== 'web';
  }
  abstract readonly preferences: Preferences;
  /** The installed app's version, or null where the device tells none. */
  abstract installedVersion(): Promise<string | null>;
  /** The device's own identifier. */
  abstract deviceId(): Promise<string>;
  /** Opens the system settings. */
  abstract openSettings(): Promise<void>;
  /** Ends the app, where the system allows it. */
  abstract leaveApp(): Promise<void>;
  /** Puts the app in the background, where the system allows it. The client finds it as it was. */
  abstract putAside(): Promise<void>;
  /** Opens an address outside the app. */
  abstract openPage(url: string): Promise<void>;
  /** Asks for the permission to track, where the system wants that question. */
  abstract askTracking(): Promise<void>;
  /** Gives the client a PDF file of that name, from base64 text. False when the client doesn't want it after all. */
  abstract saveFile(name: string, data: string): Promise<boolean>;
  /** Starts the app again from its first page. */
  restart(): void {
    location.reload();
  }
}

/** The store of the remembered devices. It outlives a browser's tab: without a password it opens nothing. */
export const REMEMBERED_DEVICES = 'qor_devices';

/** Entries that only the device's key store may hold. A browser keeps them for the tab's life. */
export abstract class SecureStore {
  /** The entry's text, or null when there is none. */
  abstract read(store: string, key: string): Promise<string | null>;
  /** Whether there is an entry; its text stays where it is. */
  abstract has(store: string, key: string): Promise<boolean>;
  abstract write(store: string, key: string, value: string): Promise<void>;
  abstract remove(store: string, key: string): Promise<void>;
  /** Removes every entry of one store. One that the device holds on to keeps nobody from leaving. */
  abstract clear(store: string): Promise<void>;
}

export type BiometricCheck =
  | { state: 'ready'; kind: 'face' | 'other' }
  /** The device has a reader, but its use is not permitted or not set up. */
  | { state: 'denied' }
  | { state: 'none' };

/** After too many tries the reader knows nobody until the device is unlocked with its code. */
export class ReaderLocked extends Error {}

export abstract class BiometricReader {
  abstract check(): Promise<BiometricCheck>;
  /** Shows the device's prompt; fails unless the owner has authenticated, with `ReaderLocked` after too many tries. */
  abstract authenticate(title: string, description: string, cancel: string): Promise<void>;
}

/** Requests that accept only the certificates which the app carries for the back end. */
export abstract class PinnedHttp {
  /** Sends an OPTIONS request. Any answer proves the certificate; it fails without one. */
  abstract probe(url: string): Promise<void>;
}

/** A window in which the client pays: over the app on a phone, beside it in a browser. */
export interface PaymentWindow {
  /** The client has closed it. */
  readonly isClosed: boolean;
  /**
   * Shows the payment page, and fails if it can't be opened. Ends when the client is back: at an address that `isReturn`
   * knows, where the platform tells addresses, or by closing the window.
   */
  show(url: string, isReturn: (url: string) => boolean): Promise<void>;
  close(): void;
}

export abstract class PaymentWindows {
  /**
   * Opens one, at the client's tap itself: later a browser would block it. It gets what it says until there is a page to
   * show, and the name of the button that closes it. Gives nothing where windows are blocked all the same.
   */
  abstract open(texts: { preparing: string; close: string }): PaymentWindow | undefined;
  /**
   * For an app that was loaded afresh while the client pays: ends when the client is back from the window that its last run
   * had opened, and which may have closed meanwhile.
   */
  abstract waitForReturn(isReturn: (url: string) => boolean): Promise<void>;
}
