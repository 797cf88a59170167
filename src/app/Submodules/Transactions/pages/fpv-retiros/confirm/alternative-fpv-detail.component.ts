import { Component, input } from '@angular/core';
import type { FpvLiquidatedAlternative } from '@shared/services/transactions/pension-withdrawal-order';

/** What one portfolio pays, what is withheld of it, and when the money arrives. */
@Component({
  selector: 'app-alternative-fpv-detail',
  standalone: false,
  template: `
    <h3>{{ alternative().name }}</h3>
    <dl class="facts">
      <div>
        <dt>{{ 'transactions.fpv.labels.cancel.confirm.GROSS' | translate }}</dt>
        <dd>{{ alternative().liquidatedGrossValue | money }}</dd>
      </div>
      <div>
        <dt>{{ 'transactions.fpv.labels.cancel.confirm.CONTINGENT_RETENTION' | translate }}</dt>
        <dd>{{ alternative().retentionLiquidatedContingent | money }}</dd>
      </div>
      <div>
        <dt>{{ 'transactions.fpv.labels.cancel.confirm.RETENTION' | translate }}</dt>
        <dd>{{ alternative().retentionLiquidatedPerformance | money }}</dd>
      </div>
      <div>
        <dt>{{ 'transactions.fpv.labels.cancel.confirm.NET' | translate }}</dt>
        <dd class="strong">{{ alternative().liquidatedNetValue | money }}</dd>
      </div>
      <div>
        <dt>{{ 'transactions.fpv.labels.cancel.confirm.DATE' | translate }}</dt>
        <dd>{{ alternative().paymentDate | day }}</dd>
      </div>
    </dl>
  `,
  host: { class: 'card' },
})
export class AlternativeFpvDetailComponent {
  readonly alternative = input.required<FpvLiquidatedAlternative>();
}
