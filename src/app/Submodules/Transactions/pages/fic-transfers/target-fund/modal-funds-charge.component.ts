import { Component, inject, input } from '@angular/core';
import { heldTarget } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says which charge gets the money. */
@Component({
  selector: 'app-modal-funds-charge',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="params().fund">
      <p>{{ 'transactions.fic.labels.transfers.targetFund.CHOOSE_CHARGE' | translate }}</p>
      @for (charge of params().chargeFICS; track charge.chargeNumber) {
        <div class="card list" [appCharge]="charge">
          <dl
            class="facts--two"
            [appChargeFacts]="charge.chargeNumber"
            [balance]="charge.withdrawalAvailableValue | money: 'amounts'"
          ></dl>
          @if (charge.bitCancelProcess) {
            <p class="choice__reason">{{ 'transactions.fic.labels.transfers.BLOCKED' | translate }}</p>
          }
          <div class="go">
            <app-button-generic
              fill="solid"
              [status]="charge.bitCancelProcess ? 'disabled' : 'enabled'"
              [action]="() => start(charge)"
            >
              {{ 'transactions.fic.labels.transfers.targetFund.LABEL_BUTTON_ACTION' | translate }}
            </app-button-generic>
          </div>
        </div>
      }
    </app-transfer-sheet>
  `,
})
export class ModalFundsChargeComponent {
  private readonly transfers = inject(TransfersService);

  readonly params = input.required<FicFund>();

  protected start(charge: FicCharge): Promise<void> {
    return this.transfers.initTransaction(heldTarget(this.params(), charge));
  }
}
