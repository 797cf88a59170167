import { Component, computed, inject, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { ChargeTransactionFICComponent } from '@shared/utils/models/transactions/charge-transaction-fic';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** A charge from which money can be withdrawn. */
@Component({
  selector: 'app-charge-with',
  standalone: false,
  templateUrl: './charge-with.component.html',
  styles: `
    .go {
      display: grid;
    }

    @media (min-width: 768px) {
      .go {
        grid-template-columns: 180px;
        justify-content: end;
      }
    }
  `,
  host: { class: 'card list' },
})
export class ChargeWithComponent extends ChargeTransactionFICComponent {
  private readonly withdrawals = inject(WithdrawalsService);
  private readonly closeModal = modalCloser();

  /** The most that may be withdrawn in a day. */
  readonly maxDailyAmount = input<number | null>();
  readonly date = input<string | null>();
  protected readonly maxAmount = computed(() =>
    Math.min(this.charge().withdrawalAvailableValue, this.maxDailyAmount() ?? Infinity),
  );

  protected getDataTransactionConfirm() {
    return this.withdrawals.getDataTransactionConfirm();
  }

  protected async onInitStartTransaction(charge: FicCharge, amount: number): Promise<void> {
    await this.closeModal();
    await this.withdrawals.onInitStartWithdrawFIC(charge, amount);
  }
}
