/*
 * Loads the kinds of source account and the client's funds, and opens a sheet with the charges of
 * the fund that is tapped. The funds are asked for only after the check for pending payments has
 * let the client through. The chosen account is held in OriginAccounts and goes into the sheet
 * together with the fund.
 */
import { Component, inject } from '@angular/core';
import { failed } from '@shared/services/http/http-custom.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { AdditionService } from '@shared/services/transactions/addition.service';
import { PendingPaymentsService } from '@shared/services/transactions/pending-payments.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { FundTransactionFic } from '@shared/utils/models/transactions/fund-transaction-fic';
import { OriginAccounts } from '@shared/utils/models/transactions/origin-accounts';
import type { FicFund } from '@shared/utils/models/transactions/records';
import { ModalChargesFicComponent } from './modal-charges-fic.component';

/** The first step of an addition: from which kind of account, and into which fund. */
@Component({
  selector: 'app-additions-funds',
  standalone: false,
  templateUrl: './additions-funds.page.html',
})
export class AdditionsFundsPage extends FundTransactionFic {
  private readonly modals = inject(ModalService);
  private readonly pending = inject(PendingPaymentsService);
  protected readonly additions = inject(AdditionService);
  protected readonly transactionType = constants.transactionType.ADDITION;
  protected override readonly mayHaveNone = true;
  protected override readonly errorText = 'transactions.fic.labels.withdraw.ERROR_SERVICES';
  protected readonly accounts = new OriginAccounts();
  /** The bank has said that no earlier payment is pending. */
  private isFree = false;
  protected readonly accountTexts = textMap({
    label_select: 'transactions.fic.labels.additions.ACCOUNT',
    placeholder_select: 'transactions.payment.CHOOSE_ACCOUNT',
    error_select: 'transactions.fic.labels.funds.SELECT_BANK',
  });

  protected override async load(): Promise<unknown[]> {
    // Neither request needs the other, so both start at once. After a check that has passed, a
    // retry skips it and status stays undefined.
    const [useless, status] = await Promise.all([
      this.accounts.load(),
      this.isFree ? undefined : this.pending.verifyPendingTransactions('fic'),
    ]);
    if (status && failed(status)) return [...useless, status];
    // A pending payment is no failed request, so nothing is reported as useless. The funds are not
    // loaded and isFree stays false, which makes the next load ask again.
    if (status?.transactionPending) return [];
    this.isFree = true;
    // With query() already filled, a retry repeats the accounts alone and leaves the funds as they
    // are.
    return this.query() ? useless : [...useless, ...(await super.load())];
  }

  protected async onShowCharges(fund: FicFund): Promise<void> {
    await this.modals.openSheet(ModalChargesFicComponent, { fund, account: this.accounts.chosen() });
  }
}
