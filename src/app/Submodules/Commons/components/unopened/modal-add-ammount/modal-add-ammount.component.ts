/*
 * Lists a client's charges with their available balance and reports the one picked through an
 * output. The sheet neither adds money nor closes itself; both are left to whoever listens.
 */
import { Component, input, output } from '@angular/core';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says to which charge money shall be added. */
@Component({
  selector: 'app-modal-add-ammount',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="'transactions.addAmount.TITLE' | translate">
      @if (minimum() !== undefined) {
        <p>{{ 'transactions.addAmount.MINIMUM' | translate }} {{ minimum() | money }}.</p>
      }
      @if (maximum() !== undefined) {
        <p>{{ 'transactions.addAmount.MAXIMUM' | translate }} {{ maximum() | money }}.</p>
      }
      @for (charge of charges(); track charge.chargeNumber) {
        <div class="card list">
          <dl
            [appChargeFacts]="charge.chargeNumber"
            [balance]="charge.withdrawalAvailableValue | money"
            label="transactions.addAmount.BALANCE"
          ></dl>
          <button type="button" class="link" (click)="add.emit(charge)">
            {{ 'transactions.addAmount.ADD' | translate }}
          </button>
        </div>
      }
    </app-transfer-sheet>
  `,
})
export class ModalAddAmmountComponent {
  /**
   * The rows are tracked by chargeNumber, so each number should occur once in the list.
   */
  readonly charges = input.required<FicCharge[]>();
  /**
   * Both limits are only shown, not checked against a charge. A limit left undefined hides its
   * line, while 0 is still shown.
   */
  readonly minimum = input<number>();
  readonly maximum = input<number>();
  /**
   * Emits the very charge object that came in through charges.
   */
  readonly add = output<FicCharge>();
}
