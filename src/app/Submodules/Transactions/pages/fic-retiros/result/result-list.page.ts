import { Component, inject } from '@angular/core';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';

/** The bank doesn't make this withdrawal: whom to ask. */
@Component({
  selector: 'app-withdrawals-result-list',
  standalone: false,
  template: `
    <app-outcome
      [state]="state"
      [heading]="'transactions.result.REFUSED' | translate"
      [text]="'transactions.result.REFUSED_TEXT' | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.result.BACK' | translate"
      [hasContact]="true"
    />
  `,
})
export class WithdrawalsResultListPage {
  /** None where "back" leads here: the refusal of an earlier order, or of another client's, says nothing of the last one. */
  protected readonly state = inject(WithdrawalsService).getResultTransaction()?.state;
}
