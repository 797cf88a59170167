import { isPlatformBrowser } from '@angular/common';
import { Injectable, InjectionToken, PLATFORM_ID, Provider } from '@angular/core';

/** The browser's window. */
export const WINDOW = new InjectionToken<Window | object>('WindowToken');

/** Where the window comes from. */
export abstract class WindowRef {
  get nativeWindow(): Window | object {
    throw new Error('Not implemented.');
  }
}

@Injectable()
export class BrowserWindowRef extends WindowRef {
  override get nativeWindow(): Window {
    return window;
  }
}

/** Outside a browser there is no window, but an empty record. */
export function windowFactory(browserWindowRef: WindowRef, platformId: object): Window | object {
  return isPlatformBrowser(platformId) ? browserWindowRef.nativeWindow : {};
}

/** For a section whose units take the window from outside. */
export const WINDOW_PROVIDERS: Provider[] = [
  { provide: WindowRef, useClass: BrowserWindowRef },
  { provide: WINDOW, useFactory: windowFactory, deps: [WindowRef, PLATFORM_ID] },
];
