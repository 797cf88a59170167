/*
 * Reads the device's identifier from the preferences, or asks the platform for one and stores it
 * when there is none. Calls that overlap share one promise, so they can't each find nothing and
 * store their own.
 */
import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { DevicePlatform } from '../platform/platform';

/** The device's identifier, made once for each installation. */
@Injectable({ providedIn: 'root' })
export class DeviceIdService {
  private readonly device = inject(DevicePlatform);
  private readonly key = constants.config.NAME_DEVICE_ID;
  private running?: Promise<string>;

  getDeviceID(): Promise<string> {
    // The promise is dropped once it settles, so a failure isn't kept and the next call reads the
    // preferences again.
    this.running ??= this.readOrMake().finally(() => (this.running = undefined));
    return this.running;
  }

  private async readOrMake(): Promise<string> {
    const stored = await this.device.preferences.get(this.key);
    if (stored) return stored;
    const id = await this.device.deviceId();
    await this.device.preferences.set(this.key, id);
    return id;
  }

  // Nobody calls what follows.

  async removeDeviceID(): Promise<void> {
    await this.device.preferences.remove(this.key);
  }
}
