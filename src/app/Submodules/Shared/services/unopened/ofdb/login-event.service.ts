import { inject, Injectable } from '@angular/core';
import { HeartbeatPlugin, HeartbeatUserParams } from '@heartbeat/index';
import { UuidService } from '../../uuid/uuid.service';

/** How the fraud detection knows the bank. */
const topazPortalIdentification = { portalId: 'CPF', bankId: 'QOR_COLOMBIA' };
/** Stands for a client whose code isn't known. */
const UNKNOWN = 'qor';

/** Tells the fraud detection that somebody has logged in, or failed to. */
@Injectable({ providedIn: 'root' })
export class LoginEventService {
  private readonly uuid = inject(UuidService);

  async onInitOfdb(attributes: { name: string; value: string }[], isError: boolean): Promise<void> {
    const code = attributes.find(({ name }) => name === 'custom:unique_code')?.value;
    await this.sendEventHeartbeat({
      USER_PARAM1: topazPortalIdentification.portalId,
      USER_PARAM2: (!isError && code) || UNKNOWN,
      USER_PARAM3: '',
      USER_PARAM4: topazPortalIdentification.bankId,
      SESSION_ID: await this.uuid.getUUID(),
    });
  }

  /** A failure is nobody's concern. */
  async sendEventHeartbeat(userParams: HeartbeatUserParams): Promise<void> {
    await HeartbeatPlugin.sendEvent({ userParams }).catch(() => undefined);
  }
}
