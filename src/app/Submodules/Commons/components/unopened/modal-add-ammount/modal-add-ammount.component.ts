import { Component, input, output } from '@angular/core';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says to which charge money shall be added. */
@Component({
  selector: 'app-modal-add-ammount',
  standalone: false,
  template: `
    @let labels = 'transactions.addAmount.';
    <app-transfer-sheet [heading]="labels + 'TITLE' | translate">
      @if (minimum() !== undefined) {
        <p>{{ labels + 'MINIMUM' | translate }} {{ minimum() | money }}.</p>
      }
      @if (maximum() !== undefined) {
        <p>{{ labels + 'MAXIMUM' | translate }} {{ maximum() | money }}.</p>
      }
      @for (charge of charges(); track charge.chargeNumber) {
        <div class="card list">
          <dl class="facts">
            <div>
              <dt>{{ 'Consolidated.product.orderNumber' | translate }}</dt>
              <dd>{{ charge.chargeNumber }}</dd>
            </div>
            <div>
              <dt>{{ labels + 'BALANCE' | translate }}</dt>
              <dd class="strong">{{ charge.withdrawalAvailableValue | money }}</dd>
            </div>
          </dl>
          <button type="button" class="link" (click)="add.emit(charge)">{{ labels + 'ADD' | translate }}</button>
        </div>
      }
    </app-transfer-sheet>
  `,
})
export class ModalAddAmmountComponent {
  readonly charges = input.required<FicCharge[]>();
  readonly minimum = input<number>();
  readonly maximum = input<number>();
  readonly add = output<FicCharge>();
}
