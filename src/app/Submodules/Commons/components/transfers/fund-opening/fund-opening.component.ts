import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';

/** A fund that the client could enter. Its title opens the description. */
@Component({
  selector: 'app-fund-opening',
  standalone: false,
  template: `
    @let labels = 'transactions.fic.labels.opening.';
    <app-title-card
      [id]="'opening_open_modal_' + fund().fundName"
      [heading]="fund().fundName"
      [more]="labels + 'INFORMATION' | translate"
      [rows]="[
        { label: labels + 'MINIMUM' | translate, value: fund().minimumAmount | money: digits() },
        { label: labels + 'LAST_YEAR' | translate, value: (fund().profitabilityLastYear ?? '') + '' },
        { label: labels + 'RISK' | translate, value: fund().risk ?? '' },
      ]"
      (choose)="describe.emit()"
    />
  `,
})
export class FundOpeningComponent {
  readonly fund = input.required<FicOpeningFund>();
  readonly digits = input<string>(constants.config.formats.currency);
  /** The client wants to know more about the fund. */
  readonly describe = output<void>();
}
