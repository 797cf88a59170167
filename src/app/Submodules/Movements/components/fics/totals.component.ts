import { Component, input } from '@angular/core';
import type { FicMovementsCharge } from '@shared/services/movements/records';

/** What a charge of a fund came to in the period. */
@Component({
  selector: 'app-fic-totals',
  standalone: false,
  template: `
    <dl class="facts">
      @for (row of rows; track row.field) {
        <div>
          <dt>{{ row.label | translate }}</dt>
          <dd>{{ charge()[row.field] | money }}</dd>
        </div>
      }
    </dl>
  `,
})
export class FicTotalsComponent {
  readonly charge = input.required<FicMovementsCharge>();
  protected readonly rows = [
    { label: 'movements.fics.charges.labels.TOTAL_ADDITIONS', field: 'additionsTotal' },
    { label: 'movements.fics.charges.labels.TOTAL_WITHDRAWALS', field: 'withdrawalsTotal' },
    { label: 'movements.fics.charges.labels.PERIOD_PERFORMANCE', field: 'periodPerformance' },
    { label: 'movements.fics.charges.labels.PERIOD_RETEFUENTE', field: 'periodRetefuente' },
  ] as const;
}
