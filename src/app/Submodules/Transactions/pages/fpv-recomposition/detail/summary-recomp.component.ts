import { Component, input } from '@angular/core';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import type { Distribution } from '@shared/services/transactions/recomposition-rules';

/** What can be distributed, and what has yet to be. It stays in sight while the client goes through the portfolios. */
@Component({
  selector: 'app-summary-recomp',
  standalone: false,
  template: `
    <dl class="facts">
      <div>
        <dt>{{ 'transactions.fpv.labels.recomposition.details.AMOUNT' | translate }}</dt>
        <dd>{{ availableBalance() | money }}</dd>
      </div>
      <div aria-live="polite" aria-atomic="true" [class.below-zero]="distribution().isExceeded">
        <dt>{{ 'transactions.fpv.labels.recomposition.details.PENDENT_RECOMPOSITION' | translate }}</dt>
        @let pending = distribution().pending / 100;
        <dd class="strong">{{ isShare() ? (pending | figure: 'percent' : '%') : (pending | money) }}</dd>
      </div>
    </dl>
    <div aria-live="polite">
      @if (distribution().isExceeded) {
        <p class="below-zero">
          {{ 'transactions.fpv.labels.recomposition.details.ERROR_AVALIABLE_EXCEEDED' | translate }}
        </p>
      }
    </div>
  `,
  styleUrl: './summary-recomp.component.scss',
})
export class SummaryRecompComponent {
  readonly availableBalance = input.required<number>();
  readonly distribution = input.required<Distribution>();
  /** What is pending is shown in percent; otherwise in pesos. */
  readonly isShare = input.required<boolean>();
  // The step's other state. The card looks the same whatever it is.
  readonly scrollValid = input(false);
  readonly initialValue = input<CatalogueItem>();
  readonly types = input<CatalogueItem[]>([]);
}
