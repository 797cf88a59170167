import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { DevicePlatform } from '../platform/platform';

/** The versions that the app stores offer. */
export interface StoreVersions {
  android: string;
  ios: string;
}

/** Below 0 when the first version is the lower one, above 0 when it is the higher one. */
export function compareVersions(first: string, second: string): number {
  const [a, b] = [first, second].map((version) => version.split('.').map((segment) => Number(segment) || 0));
  for (let index = 0; index < Math.max(a.length, b.length); index++) {
    const difference = (a[index] ?? 0) - (b[index] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

/** Knows whether the installed app is older than the one in the store. */
@Injectable({ providedIn: 'root' })
export class UpdateService {
  private readonly device = inject(DevicePlatform);
  private readonly stores = environment.STORES;

  async isShowModalUpdate(versions: StoreVersions): Promise<boolean> {
    const { name } = this.device;
    if (name === 'web') return false;
    const installed = (await this.device.installedVersion().catch(() => null)) ?? this.stores[name].installedVersion;
    return compareVersions(installed, versions[name]) < 0;
  }

  /** Opens the app's page in the store. */
  async openAppStoreEntry(): Promise<void> {
    const { name } = this.device;
    if (name !== 'web') await this.device.openPage(`${this.stores[name].url}${this.stores[name].appId}`);
  }
}
