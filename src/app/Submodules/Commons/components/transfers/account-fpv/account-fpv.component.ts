import { Component, computed, input, output } from '@angular/core';
import { labelOf } from '@shared/services/fpv/pension-names';
import { getTextAccount } from '@shared/utils/texts';

interface Account {
  accountCode: string;
  accountName: string;
  totalBalance: number;
  availableBalance: number;
}

/** One of the client's pension accounts. */
@Component({
  selector: 'app-account-fpv',
  standalone: false,
  template: `
    <app-choice-card
      [id]="id()"
      [heading]="heading()"
      [rows]="[
        { label: 'fpv.config.labels.TOTAL_AMOUNT' | translate, value: account().totalBalance | money, isMain: true },
        {
          label: 'fics.config.labels.funds.LABEL_AVAILABLE_AMOUNT_FUND' | translate,
          value: account().availableBalance | money,
        },
      ]"
      (choose)="choose.emit()"
    />
  `,
  host: { '[attr.id]': 'null' },
})
export class AccountFpvComponent {
  readonly id = input.required<string>();
  readonly account = input.required<Account>();
  /** All accounts among which the client chooses. */
  readonly list = input.required<readonly Account[]>();
  readonly choose = output<void>();
  protected readonly heading = computed(() => labelOf(this.account(), this.list(), getTextAccount));
}
