import { registerPlugin } from '@capacitor/core';

/** The fraud-detection heartbeat, native on phones. */
export interface Heartbeat {
  start(options: { clientId: string }): Promise<unknown>;
  getSyncID(): Promise<{ syncId: string }>;
}

export const HeartbeatPlugin = registerPlugin<Heartbeat>('HeartbeatPlugin', {
  web: () => import('./web').then((fallback) => new fallback.HeartbeatPluginWeb()),
});
