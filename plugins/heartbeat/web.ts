import { WebPlugin } from '@capacitor/core';
import type { Heartbeat } from './index';

/** A browser has no heartbeat: it answers at once, with an empty identifier. */
export class HeartbeatPluginWeb extends WebPlugin implements Heartbeat {
  async start({ clientId }: { clientId: string }): Promise<{ value: string }> {
    return { value: clientId };
  }

  async getSyncID(): Promise<{ syncId: string }> {
    return { syncId: '' };
  }

  async sendEvent(): Promise<{ value: string }> {
    return { value: 'default' };
  }
}
