import { StaticProvider } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import * as browser from './browser';
import { BiometricReader, DevicePlatform, PaymentWindows, PinnedHttp, SecureStore } from './platform';

/** Decides, once, what the app gets for the things that phones and browsers do differently. */
export async function platformProviders(): Promise<StaticProvider[]> {
  if (!Capacitor.isNativePlatform()) {
    return [
      { provide: DevicePlatform, useClass: browser.BrowserPlatform, deps: [] },
      { provide: SecureStore, useClass: browser.BrowserSecureStore, deps: [] },
      { provide: BiometricReader, useClass: browser.BrowserBiometricReader, deps: [] },
      { provide: PinnedHttp, useClass: browser.BrowserPinnedHttp, deps: [] },
      { provide: PaymentWindows, useClass: browser.BrowserPaymentWindows, deps: [] },
    ];
  }
  const phone = await import('./phone');
  await new phone.PhoneSecureStore().forgetLastInstallation();
  return [
    { provide: DevicePlatform, useClass: phone.PhonePlatform, deps: [] },
    { provide: SecureStore, useClass: phone.PhoneSecureStore, deps: [] },
    { provide: BiometricReader, useClass: phone.PhoneBiometricReader, deps: [] },
    { provide: PinnedHttp, useClass: phone.PhonePinnedHttp, deps: [] },
    { provide: PaymentWindows, useClass: phone.PhonePaymentWindows, deps: [] },
  ];
}
