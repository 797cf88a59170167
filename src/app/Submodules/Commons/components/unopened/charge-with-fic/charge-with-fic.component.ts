import { Component, computed, inject, input, output } from '@angular/core';
import { ModalService } from '@shared/services/modal/modal.service';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { ChargeTransactionFICComponent } from '@shared/utils/models/transactions/charge-transaction-fic';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** A charge that a transfer may take as it is, or from which an amount can be withdrawn. */
@Component({
  selector: 'app-charge-with-fic',
  standalone: false,
  templateUrl: './charge-with-fic.component.html',
  host: { class: 'card list' },
})
export class ChargeWithFicComponent extends ChargeTransactionFICComponent {
  private readonly modals = inject(ModalService);
  private readonly withdrawals = inject(WithdrawalsService);

  /** Since when the charge exists. */
  readonly date = input<string>();
  readonly minAmmount = input(0);
  readonly maxAmount = input<number>();
  /** The card serves a transfer: it asks for no amount. */
  readonly comeFromTransfers = input(false);
  readonly transferAction = output<FicCharge>();
  protected readonly maximum = computed(() =>
    Math.min(this.charge().withdrawalAvailableValue, this.maxAmount() ?? Infinity),
  );
  protected readonly isOpen = computed(() => !this.charge().bitCancelProcess && (!this.showInput() || this.isValid()));

  protected readonly onPress = (): unknown => {
    if (!this.comeFromTransfers()) return this.onTransaction();
    void this.modals.getModal()?.dismiss();
    return this.transferAction.emit(this.charge());
  };

  protected getDataTransactionConfirm() {
    return this.withdrawals.getDataTransactionConfirm();
  }

  protected onInitStartTransaction(charge: FicCharge, amount: number): Promise<void> {
    return this.withdrawals.onInitStartWithdrawFIC(charge, amount);
  }
}
