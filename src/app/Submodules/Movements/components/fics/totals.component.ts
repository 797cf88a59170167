import { Component, input } from '@angular/core';
import type { FicMovementsCharge } from '@shared/services/movements/records';

const LABELS = 'movements.fics.charges.labels';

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
    { label: `${LABELS}.TOTAL_ADDITIONS`, field: 'additionsTotal' },
    { label: `${LABELS}.TOTAL_WITHDRAWALS`, field: 'withdrawalsTotal' },
    { label: `${LABELS}.PERIOD_PERFORMANCE`, field: 'periodPerformance' },
    { label: `${LABELS}.PERIOD_RETEFUENTE`, field: 'periodRetefuente' },
  ] as const;
}
