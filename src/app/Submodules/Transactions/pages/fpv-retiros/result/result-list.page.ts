/*
 * Shows a fixed refusal with a way to contact and a way home. It asks no service and reads nothing
 * of the withdrawal, so it looks the same whatever was entered before.
 */
import { Component } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** The pension fund doesn't make this withdrawal: whom to ask. */
@Component({
  selector: 'app-withdrawals-result-list',
  standalone: false,
  template: `
    <app-outcome
      state="refused"
      [heading]="'transactions.fpv.labels.withdraw.REFUSED' | translate"
      [text]="'transactions.fpv.labels.withdraw.REFUSED_TEXT' | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'general.config.labels.ACCEPT' | translate"
      [route]="home"
      [hasContact]="true"
    />
  `,
})
export class WithdrawalsResultListPage {
  /**
   * A template sees only members of its class, so the address is repeated as a field.
   */
  protected readonly home = constants.endpoints.consolidated;
}
