import { registerPlugin } from '@capacitor/core';

/** Who has logged in, as the fraud detection is told. */
export type HeartbeatUserParams = Record<
  'USER_PARAM1' | 'USER_PARAM2' | 'USER_PARAM3' | 'USER_PARAM4' | 'SESSION_ID',
  string
>;

/**
 * The fraud-detection heartbeat. On phones the service's own library does it, behind a Capacitor plugin that is named
 * `HeartbeatPlugin` on both systems and offers these three methods. A method that fails keeps nobody from the app.
 */
export interface Heartbeat {
  /** Starts to watch the device. Called at each start of the app with the institution's code, `tpz`. */
  start(options: { clientId: string }): Promise<unknown>;
  /** The identifier under which the service knows this device. It goes to the bank with each request, as `syncid`. */
  getSyncID(): Promise<{ syncId: string }>;
  /** Tells the service that somebody has logged in, or failed to. */
  sendEvent(options: { userParams: HeartbeatUserParams }): Promise<unknown>;
}

export const HeartbeatPlugin = registerPlugin<Heartbeat>('HeartbeatPlugin', {
  web: () => import('./web').then((fallback) => new fallback.HeartbeatPluginWeb()),
});
