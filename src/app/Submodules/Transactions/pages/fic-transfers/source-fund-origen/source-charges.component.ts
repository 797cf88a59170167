import { Component, input } from '@angular/core';
import type { FicCharge } from '@shared/utils/models/transactions/records';
import type { SourceAmount } from './source-amount';

/** The charges of a fund from which money can go. One of them has the field for the amount. */
@Component({
  selector: 'app-source-charges',
  standalone: false,
  template: `
    @for (charge of charges(); track charge.chargeNumber) {
      <app-source-charge-with
        [appCharge]="charge"
        [charge]="charge"
        [showInput]="charge === source().charge()"
        [amount]="source().control"
        [minAmount]="minAmount()"
        [isWhole]="source().isWhole()"
        (selectCharge)="source().selectCharge(charge)"
        (check)="source().onCheck($event)"
      />
    }
  `,
  host: { class: 'list' },
})
export class SourceChargesComponent {
  readonly charges = input.required<readonly FicCharge[]>();
  readonly source = input.required<SourceAmount>();
  readonly minAmount = input.required<number>();
}
