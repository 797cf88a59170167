import { registerPlugin } from '@capacitor/core';

/** Who has logged in, as the fraud detection is told. */
export type HeartbeatUserParams = Record<
  'USER_PARAM1' | 'USER_PARAM2' | 'USER_PARAM3' | 'USER_PARAM4' | 'SESSION_ID',
  string
>;

/** The fraud-detection heartbeat, native on phones. */
export interface Heartbeat {
  start(options: { clientId: string }): Promise<unknown>;
  getSyncID(): Promise<{ syncId: string }>;
  sendEvent(options: { userParams: HeartbeatUserParams }): Promise<unknown>;
}

export const HeartbeatPlugin = registerPlugin<Heartbeat>('HeartbeatPlugin', {
  web: () => import('./web').then((fallback) => new fallback.HeartbeatPluginWeb()),
});
