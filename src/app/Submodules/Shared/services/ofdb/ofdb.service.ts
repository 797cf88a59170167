import { inject, Injectable, Injector } from '@angular/core';
import { environment } from '@env/environment';
import { HeartbeatPlugin } from '@heartbeat/index';
import { constants } from '@shared/utils/config/constants';
import { DevicePlatform } from '../platform/platform';

/** Drives the fraud-detection heartbeat and keeps the identifier that it gives for this run. */
@Injectable({ providedIn: 'root' })
export class OfdbService {
  private readonly preferences = inject(DevicePlatform).preferences;
  private readonly clientId = environment.tpz;
  private readonly key = constants.config.NAME_UNIQUE_TOPAZ_ID;

  static getInstance(injector: Injector): OfdbService {
    return injector.get(OfdbService);
  }

  /** Called once for each run, when the new session identifier is stored. */
  initOfdb(): void {
    void this.startHeartbeat();
    void this.getSyncIDHeartbeat();
  }

  async startHeartbeat(): Promise<void> {
    await HeartbeatPlugin.start({ clientId: this.clientId }).catch(() => undefined);
  }

  async getSyncIDHeartbeat(): Promise<void> {
    const answer = await HeartbeatPlugin.getSyncID().catch(() => null);
    if (answer) await this.setOfdbSyncId(answer.syncId);
  }

  getOfdbSyncId(): Promise<string | null> {
    return this.preferences.get(this.key);
  }

  async setOfdbSyncId(syncId: string): Promise<void> {
    await this.preferences.set(this.key, syncId);
  }

  async removeSyncId(): Promise<void> {
    await this.preferences.remove(this.key);
  }
}
