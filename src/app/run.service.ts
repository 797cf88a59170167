import { Location } from '@angular/common';
import { inject, Injectable, Injector } from '@angular/core';
import { DeviceIdService } from '@shared/services/device-id/device-id.service';
import { OfdbService } from '@shared/services/ofdb/ofdb.service';
import { LastPositionService } from '@shared/services/position/last-position.service';
import { UuidService } from '@shared/services/uuid/uuid.service';
import { AuthGuard } from '@shared/utils/auth/auth.guard';
import { constants } from '@shared/utils/config/constants';

/** What each run of the app begins with, before there is anything to see. */
@Injectable({ providedIn: 'root' })
export class RunService {
  private readonly injector = inject(Injector);

  begin(): void {
    void this.setUniqueSessionId();
    void this.injector.get(DeviceIdService).getDeviceID();
    void this.askPosition();
  }

  /** Every run has a session identifier of its own, and with it a new fraud-detection heartbeat. */
  private async setUniqueSessionId(): Promise<void> {
    const heartbeat = OfdbService.getInstance(this.injector);
    await Promise.all([heartbeat.removeSyncId(), this.injector.get(UuidService).generateNewUUID()]);
    heartbeat.initOfdb();
  }

  /** A client who loads the position anew needn't wait for the app before the bank is asked. */
  private async askPosition(): Promise<void> {
    if (this.injector.get(Location).path() !== constants.endpoints.consolidated_position_summary) return;
    const isIn = await this.injector.get(AuthGuard).canActivate();
    if (isIn === true) await this.injector.get(LastPositionService).askAhead();
  }
}
