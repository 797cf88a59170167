import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { DevicePlatform } from '../platform/platform';

/** The session identifier of this run of the app. */
@Injectable({ providedIn: 'root' })
export class UuidService {
  private readonly preferences = inject(DevicePlatform).preferences;
  private readonly key = constants.config.NAME_UNIQUE_SESSION_ID;
  /** Of this run. The stored one may be that of another tab by now. */
  private current?: string;

  async generateNewUUID(): Promise<string> {
    const value = (this.current = randomUUID());
    await this.preferences.set(this.key, value);
    return value;
  }

  async getUUID(): Promise<string> {
    if (this.current) return this.current;
    return (await this.preferences.get(this.key)) || this.generateNewUUID();
  }

  // Nobody calls what follows.

  async removeUUID(): Promise<void> {
    this.current = undefined;
    await this.preferences.remove(this.key);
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
