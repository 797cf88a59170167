import { Component, input, output } from '@angular/core';
import { getTextAccount } from '@shared/utils/texts';

/** One of the client's pension accounts. */
@Component({
  selector: 'app-account-fpv',
  standalone: false,
  template: `
    <app-choice-card
      [id]="id()"
      [heading]="nameOf(account().accountName)"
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
  readonly account = input.required<{ accountName: string; totalBalance: number; availableBalance: number }>();
  readonly choose = output<void>();
  protected readonly nameOf = getTextAccount;
}
