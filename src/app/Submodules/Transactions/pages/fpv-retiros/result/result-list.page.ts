import { Component, inject } from '@angular/core';
import { UtilsService } from '@shared/services/utils/utils.service';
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
    >
      <button type="button" class="link" (click)="onContact()">{{ email }}</button>
    </app-outcome>
  `,
})
export class WithdrawalsResultListPage {
  private readonly utils = inject(UtilsService);
  protected readonly email = constants.mails.CONTACT;
  protected readonly home = constants.endpoints.consolidated;

  protected onContact(): void {
    this.utils.mailTo();
  }
}
