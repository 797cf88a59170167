import { Component, input, output } from '@angular/core';
import type { FicFund } from '@shared/utils/models/transactions/records';

/** One of the client's funds, with what it has for this kind of transaction. */
@Component({
  selector: 'app-fund-card',
  standalone: false,
  template: `
    <app-choice-card
      [id]="id()"
      [heading]="fund().fund | uppercase"
      [rows]="[
        {
          label: 'fics.config.labels.funds.LABEL_AMOUNT_FUND_AVAILABLE' | translate,
          value: balance() | money,
          isMain: true,
        },
        {
          label: 'transactions.fic.labels.funds.LABEL_PROFITABILITY' | translate,
          value: fund().profitabilityFICS?.last30Days | figure: 'percentThree' : ' %',
        },
      ]"
      [reason]="reason()"
      (choose)="selectFund.emit()"
    />
  `,
  host: { '[attr.id]': 'null' },
})
export class FundTransactionFICComponent {
  readonly id = input<string>();
  readonly fund = input.required<FicFund>();
  readonly balance = input.required<number>();
  /** Why the fund can't be chosen. */
  readonly reason = input('');
  readonly selectFund = output<void>();
}
