import { Component, inject, input, output, signal } from '@angular/core';
import { LoadingService } from '@shared/services/loading/loading.service';
import { OpeningService } from '@shared/services/transactions/opening.service';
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
    @if (isOpen()) {
      <dl class="card facts">
        <div>
          <dt>{{ labels + 'sheet.UNIT' | translate }}</dt>
          <dd>{{ fund().unitValue | money: digits() }}</dd>
        </div>
        <div>
          <dt>{{ labels + 'sheet.LAST_MONTH' | translate }}</dt>
          <dd>{{ fund().profitabilityLastMonth }}</dd>
        </div>
        <div>
          <dt>{{ labels + 'sheet.VALUE' | translate }}</dt>
          <dd>{{ fund().fundValue | money: digits() }}</dd>
        </div>
      </dl>
      <app-fund-description [fund]="fund()" [action]="invest" />
    }
  `,
  host: { class: 'list' },
})
export class FundOpeningComponent {
  private readonly opening = inject(OpeningService);

  readonly fund = input.required<FicOpeningFund>();
  readonly digits = input<string>(constants.config.formats.currency);
  /** Shows all about the fund below the card, without the sheet. */
  readonly isOpen = input(false);
  /** The client wants to know more about the fund. */
  readonly describe = output<void>();
  /** The client has accepted the regulation below the card and wants to enter the fund. */
  readonly investAlternative = output<FicOpeningFund>();

  protected readonly invest = (): void => this.investAlternative.emit(this.fund());

  // Nobody calls what follows.

  private readonly loading = inject(LoadingService);
  /** The regulation's address as the bank has it. The screen takes that of the deployment. */
  protected readonly urlConditions = signal('');

  async getUrlCondition(): Promise<void> {
    this.urlConditions.set(await this.loading.during(() => this.opening.getConditionsUrl(this.fund())));
  }
}
