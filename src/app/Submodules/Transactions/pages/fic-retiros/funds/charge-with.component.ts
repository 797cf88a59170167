import { Component, computed, inject, input, signal } from '@angular/core';
import { withdrawalBounds } from '@shared/services/transactions/withdrawal-order';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { followControl } from '@shared/utils/follow-control';
import { ChargeTransactionFICComponent } from '@shared/utils/models/transactions/charge-transaction-fic';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';

/** A charge from which money can be withdrawn. */
@Component({
  selector: 'app-charge-with',
  standalone: false,
  templateUrl: './charge-with.component.html',
  host: { class: 'card list' },
})
export class ChargeWithComponent extends ChargeTransactionFICComponent {
  private readonly withdrawals = inject(WithdrawalsService);

  readonly fund = input.required<FicFund>();
  protected readonly bounds = computed(() => withdrawalBounds(this.fund(), this.charge()));

  /** The field says it already. */
  protected readonly isTooLow = followControl(
    signal(this.amount),
    (control) => !!control.value && control.hasError('min'),
    false,
  );

  protected getDataTransactionConfirm() {
    return this.withdrawals.getDataTransactionConfirm();
  }

  protected onInitStartTransaction(charge: FicCharge, amount: number): Promise<void> {
    // Of two funds that were tapped together, the one on the sheet counts.
    this.withdrawals.onSelectFund(this.fund());
    return this.withdrawals.onInitStartWithdrawFIC(charge, amount);
  }
}
