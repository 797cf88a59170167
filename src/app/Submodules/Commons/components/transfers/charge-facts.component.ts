import { Component, input } from '@angular/core';

/** The number and the balance of a charge, on the card by which it is chosen. Further rows stand between its tags. */
@Component({
  selector: 'dl[appChargeFacts]',
  standalone: false,
  template: `
    <div>
      <dt>{{ 'Consolidated.product.orderNumber' | translate }}</dt>
      <dd>{{ appChargeFacts() }}</dd>
    </div>
    <div>
      <dt>{{ label() | translate }}</dt>
      <dd class="strong">{{ balance() }}</dd>
    </div>
    <ng-content />
  `,
  host: { class: 'facts facts--fit' },
})
export class ChargeFactsComponent {
  readonly appChargeFacts = input.required<string>();
  readonly balance = input.required<string>();
  /** The language key of what the balance is. */
  readonly label = input('fics.config.labels.funds.LABEL_AVAILABLE_AMOUNT_FUND');
}
