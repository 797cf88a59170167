/*
 * Shows each charge of a fund with its available amount and starts the cancellation of the one
 * chosen. A whole charge is cancelled, so no amount is asked for. A blocked charge stays in the
 * list with its button disabled, and the reasons for an addition or a cancellation in process are
 * shown separately, so both can appear.
 */
import { Component, inject, input } from '@angular/core';
import { isBlocked } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says which charge to cancel. */
@Component({
  selector: 'app-modal-cancel-data',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="params().fund | uppercase">
      <p>{{ 'transactions.fic.labels.cancel.CHOOSE_CHARGE' | translate }}</p>
      <p class="quiet">{{ 'transactions.fic.labels.cancel.WHOLE' | translate }}</p>
      @for (charge of params().chargeFICS; track charge.chargeNumber) {
        <div class="card list" [appCharge]="charge">
          <dl
            class="facts--two"
            [appChargeFacts]="charge.chargeNumber"
            [balance]="charge.cancellationAvailableValue | money"
            label="fics.config.labels.funds.LABEL_AMOUNT_FUND_AVAILABLE"
          >
            <div>
              <dt>{{ 'transactions.fic.labels.cancel.DATE' | translate }}</dt>
              <dd>{{ params().effectivenessDate | day }}</dd>
            </div>
          </dl>
          @if (charge.bitAdditionProcess) {
            <p class="choice__reason">{{ 'transactions.fic.labels.cancel.ADDITION_IN_PROCESS' | translate }}</p>
          }
          @if (charge.bitCancelProcess) {
            <p class="choice__reason">{{ 'transactions.fic.labels.cancel.CANCEL_IN_PROCESS' | translate }}</p>
          }
          <div class="go">
            <app-button-generic
              id="cancelationsFIC_Button"
              [status]="isBlocked(charge) ? 'disabled' : 'enabled'"
              [action]="() => onTransaction(charge)"
            >
              {{ 'transactions.fic.labels.cancel.BUTTON' | translate }}
            </app-button-generic>
          </div>
        </div>
      }
    </app-transfer-sheet>
  `,
})
export class ModalCancelDataComponent {
  private readonly cancel = inject(CancelService);

  readonly params = input.required<FicFund>();
  /**
   * A template reaches only members of its class, so the imported function needs this field.
   */
  protected readonly isBlocked = isBlocked;

  /**
   * Storing the fund must come before the start, which is given nothing but the charge. Say fund A
   * is tapped and then B, and the service holds B while the sheet of A is in front: without the
   * first call, a charge of A would be started under B. The promise goes back to the button that
   * ran the action.
   */
  protected onTransaction(charge: FicCharge): Promise<void> {
    // Of two funds that were tapped together, the one on the sheet counts.
    this.cancel.onSelectFund(this.params());
    return this.cancel.onInitStartCancelFIC(charge);
  }
}
