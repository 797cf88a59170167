import { Component, input } from '@angular/core';
import type { FicFund } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says how much to take out of which charge. */
@Component({
  selector: 'app-modal-withdrawals-data',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="params().fund | uppercase">
      <p>{{ 'transactions.fic.labels.withdraw.CHOOSE_CHARGE' | translate }}</p>
      @if (params().maximumAmountAllow | money: 'number'; as maximum) {
        <p class="quiet">
          *{{ 'fics.config.labels.LABEL_MAXIMUM_AMOUNT' | translate }}
          {{ maximum }}
        </p>
      }
      @for (charge of params().chargeFICS; track charge.chargeNumber) {
        <app-charge-with [appCharge]="charge" [fund]="params()" [charge]="charge" />
      }
    </app-transfer-sheet>
  `,
})
export class ModalWithdrawalsDataComponent {
  readonly params = input.required<FicFund>();
}
