import { Component, input } from '@angular/core';
import type { DataTransaction } from '@shared/utils/models/transactions/records';

/** In the header of a bank step: from which fund and charge the money comes. */
@Component({
  selector: 'app-header-transfer-retiros',
  standalone: false,
  template: `
    <p>{{ labelStatusBank() }}</p>
    <strong>{{ data().fund?.fund | uppercase }}</strong>
    <p>{{ 'Consolidated.product.orderNumber' | translate }} {{ data().charge?.chargeNumber }}</p>
    @if (isCancelation()) {
      <p>
        {{ 'fics.config.labels.funds.LABEL_AVAILABLE_AMOUNT_FUND' | translate }}
        {{ data().charge?.cancellationAvailableValue | money }}
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--space-2);
      font-size: var(--text-sm);
    }

    p {
      color: var(--on-dark-quiet);
    }

    strong {
      font-size: var(--text-md);
      overflow-wrap: anywhere;
    }

    @media (min-width: 768px) {
      :host {
        margin: 0;
        text-align: end;
      }
    }
  `,
})
export class HeaderTransferRetirosComponent {
  readonly data = input.required<Readonly<Partial<DataTransaction>>>();
  /** What the client is doing. */
  readonly labelStatusBank = input.required<string>();
  /** The whole charge is paid out: the header says how much that is. */
  readonly isCancelation = input(false);
}
