import { Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';
import { constants } from '@shared/utils/config/constants';

/** The session identifier of this run of the app. */
@Injectable({ providedIn: 'root' })
export class UuidService {
  private readonly key = constants.config.NAME_UNIQUE_SESSION_ID;
  /** Of this run. The stored one may be that of another tab by now. */
  private current?: string;

  async generateNewUUID(): Promise<string> {
    const value = (this.current = randomUUID());
    await Preferences.set({ key: this.key, value });
    return value;
  }

  async getUUID(): Promise<string> {
    if (this.current) return this.current;
    const { value } = await Preferences.get({ key: this.key });
    return value || this.generateNewUUID();
  }

  async removeUUID(): Promise<void> {
    this.current = undefined;
    await Preferences.remove({ key: this.key });
  }
}

/** A version-4 UUID. `crypto.randomUUID` exists only on secure addresses, which a phone on a test network has not. */
export function randomUUID(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
}
