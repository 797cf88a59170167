import { Component } from '@angular/core';

/** The bank doesn't make this withdrawal: whom to ask. */
@Component({
  selector: 'app-withdrawals-result-list',
  standalone: false,
  template: `
    <app-outcome
      state="refused"
      [heading]="'transactions.result.REFUSED' | translate"
      [text]="'transactions.result.REFUSED_TEXT' | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.result.BACK' | translate"
      [hasContact]="true"
    />
  `,
})
export class WithdrawalsResultListPage {}
