import { inject, Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';
import { constants } from '@shared/utils/config/constants';
import { DevicePlatform } from '../platform/platform';

/** The device's identifier, made once for each installation. */
@Injectable({ providedIn: 'root' })
export class DeviceIdService {
  private readonly device = inject(DevicePlatform);
  private readonly key = constants.config.NAME_DEVICE_ID;
  private running?: Promise<string>;

  getDeviceID(): Promise<string> {
    this.running ??= this.readOrMake().finally(() => (this.running = undefined));
    return this.running;
  }

  async removeDeviceID(): Promise<void> {
    await Preferences.remove({ key: this.key });
  }

  private async readOrMake(): Promise<string> {
    const { value } = await Preferences.get({ key: this.key });
    if (value) return value;
    const id = await this.device.deviceId();
    await Preferences.set({ key: this.key, value: id });
    return id;
  }
}
