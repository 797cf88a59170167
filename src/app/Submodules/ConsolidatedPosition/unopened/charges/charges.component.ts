/*
 * Shows a fund's name and total amount in a sheet that the client can close. The amount is the
 * fund's own totalAmount; the charges inside the record are not added up here.
 */
import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import type { FicPositionFund } from '../../services/fund-position';

/** What the charges of a fund come to. */
@Component({
  selector: 'app-charges-modal',
  standalone: false,
  template: `
    <div class="sheet">
      <div class="sheet__top">
        <h2>{{ 'fics.config.labels.CHARGES' | translate }}</h2>
        <button appClose (click)="closeModal()"></button>
      </div>
      <p>{{ params().fund }}</p>
      <dl class="facts">
        <div>
          <dt>{{ 'fics.config.labels.funds.charges.LABEL_TOTAL_VALUE' | translate }}</dt>
          <dd class="strong">{{ params().totalAmount | money }}</dd>
        </div>
      </dl>
    </div>
  `,
})
export class ChargesModalComponent {
  /**
   * Being required, it can be read in the template without a check for undefined; reading it
   * before it is bound throws.
   */
  readonly params = input.required<FicPositionFund>();
  protected readonly closeModal = modalCloser();
}

/** The place of a page about charges. */
@Component({ selector: 'app-charges-page', standalone: false, template: `<p>charges-page works!</p>` })
export class ChargesPageComponent {}
