import { Component, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { FicFund } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says how much to take out of which charge. */
@Component({
  selector: 'app-modal-withdrawals-data',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="params().fund.fund | uppercase">
      <p>{{ 'transactions.fic.labels.withdraw.CHOOSE_CHARGE' | translate }}</p>
      @if (params().maximumAmount | money: formats.currencySinDecimal; as maximum) {
        <p class="quiet">
          *{{ 'fics.config.labels.LABEL_MAXIMUM_AMOUNT' | translate }}
          {{ maximum }}
        </p>
      }
      @for (charge of params().fund.chargeFICS; track charge.chargeNumber) {
        <app-charge-with
          [charge]="charge"
          [minAmmount]="params().fund.minimumAmount"
          [maxDailyAmount]="params().maximumAmount"
          [date]="params().fund.effectivenessDate"
        />
      }
    </app-transfer-sheet>
  `,
})
export class ModalWithdrawalsDataComponent {
  /** The fund, and the most that may be withdrawn in a day. */
  readonly params = input.required<{ fund: FicFund; maximumAmount?: number | null }>();
  protected readonly formats = constants.config.formats;
}
