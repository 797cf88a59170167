import { Component, input, output } from '@angular/core';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';
import type { Digits } from '@shared/utils/pipes/figures.pipe';

/** A fund that the client could enter. Its title opens the description. */
@Component({
  selector: 'app-fund-opening',
  standalone: false,
  template: `
    <app-title-card
      [id]="'opening_open_modal_' + fund().fundName"
      [heading]="fund().fundName"
      [more]="'transactions.fic.labels.opening.INFORMATION' | translate"
      [rows]="[
        { label: 'transactions.fic.labels.opening.MINIMUM' | translate, value: fund().minimumAmount | money: digits() },
        {
          label: 'transactions.fic.labels.opening.LAST_YEAR' | translate,
          value: (fund().profitabilityLastYear ?? '') + '',
        },
        { label: 'transactions.fic.labels.opening.RISK' | translate, value: fund().risk ?? '' },
      ]"
      (choose)="describe.emit()"
    />
    @if (isOpen()) {
      <dl class="card facts">
        <div>
          <dt>{{ 'transactions.fic.labels.opening.sheet.UNIT' | translate }}</dt>
          <dd>{{ fund().unitValue | money: digits() }}</dd>
        </div>
        <div>
          <dt>{{ 'transactions.fic.labels.opening.sheet.LAST_MONTH' | translate }}</dt>
          <dd>{{ fund().profitabilityLastMonth }}</dd>
        </div>
        <div>
          <dt>{{ 'transactions.fic.labels.opening.sheet.VALUE' | translate }}</dt>
          <dd>{{ fund().fundValue | money: digits() }}</dd>
        </div>
      </dl>
      <app-fund-description [fund]="fund()" [action]="invest" />
    }
  `,
  host: { class: 'list' },
})
export class FundOpeningComponent {
  readonly fund = input.required<FicOpeningFund>();
  readonly digits = input<Digits>('currency');
  /** Shows all about the fund below the card, without the sheet. */
  readonly isOpen = input(false);
  /** The client wants to know more about the fund. */
  readonly describe = output<void>();
  /** The client has accepted the regulation below the card and wants to enter the fund. */
  readonly investAlternative = output<FicOpeningFund>();

  protected readonly invest = (): void => this.investAlternative.emit(this.fund());
}
