import { Component, inject } from '@angular/core';
import { ModalService } from '@shared/services/modal/modal.service';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { constants } from '@shared/utils/config/constants';
import { FundTransactionFic } from '@shared/utils/models/transactions/fund-transaction-fic';
import type { FicFund } from '@shared/utils/models/transactions/records';
import { ModalWithdrawalsDataComponent } from './modal-withdrawals-data.component';

/** The first step of a withdrawal: from which fund. */
@Component({
  selector: 'app-withdrawals-funds',
  standalone: false,
  templateUrl: './funds.page.html',
})
export class TransactionFicFundsPage extends FundTransactionFic {
  private readonly modals = inject(ModalService);
  protected readonly withdrawals = inject(WithdrawalsService);
  protected readonly transactionType = constants.transactionType.WITHDRAW;
  protected override readonly errorText = 'transactions.fic.labels.withdraw.ERROR_SERVICES';

  protected async onSelectFund(chosen: FicFund): Promise<void> {
    const fund = { ...chosen, maximumAmountAllow: this.query()?.maximumAmount };
    this.withdrawals.onSelectFund(fund);
    await this.modals.openSheet(ModalWithdrawalsDataComponent, fund);
  }
}
