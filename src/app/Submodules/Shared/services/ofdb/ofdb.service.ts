import { Injectable, Injector } from '@angular/core';
import { Preferences } from '@capacitor/preferences';
import { environment } from '@env/environment';
import { HeartbeatPlugin } from '@heartbeat/index';
import { constants } from '@shared/utils/config/constants';

/** Drives the fraud-detection heartbeat and keeps the identifier that it gives for this run. */
@Injectable({ providedIn: 'root' })
export class OfdbService {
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

  async getOfdbSyncId(): Promise<string | null> {
    return (await Preferences.get({ key: this.key })).value;
  }

  async setOfdbSyncId(syncId: string): Promise<void> {
    await Preferences.set({ key: this.key, value: syncId });
  }

  async removeSyncId(): Promise<void> {
    await Preferences.remove({ key: this.key });
  }
}
