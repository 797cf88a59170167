/*
 * Shows the withdrawal that is about to be made, sends it on the tap, and afterwards tells whether
 * a typed account was inscribed. The order is read once from the service when the page is built.
 */
import { Component, inject } from '@angular/core';
import { listedPayee, typedPayee } from '@commons/components/transfers/payee/payee.component';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { isInscribed } from '@shared/services/transactions/withdrawal-order';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { constants } from '@shared/utils/config/constants';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';

const { endpoints } = constants;

/** The third step of a withdrawal: what is about to happen, and the tap that makes it happen. */
@Component({
  selector: 'app-withdrawals-confirm',
  standalone: false,
  templateUrl: './confirm.page.html',
})
export class TransactionFicConfirmRetirosPage {
  private readonly dialogs = inject(ContributionsModalsService);
  protected readonly flow = inject(WithdrawalsService);
  protected readonly data = this.flow.getDataTransaction();
  /**
   * A listed account takes precedence: typed data left from an earlier choice is ignored, both for
   * the payee and for the dialog.
   */
  private readonly typed = this.data.accountBank ? undefined : this.data.typed;
  protected readonly payee = this.typed ? typedPayee(this.typed) : listedPayee(this.data.accountBank!);
  protected readonly hour = closingHour(this.data.fund?.closingTime);

  protected readonly goBack = (): void => this.flow.goToBack(endpoints.transactions.fic.withdrawals.bank);

  protected readonly onConfirmWithdraw = async (): Promise<void> => {
    const outcome = await this.flow.onWithdraw();
    // A listed account needs no inscription, and without an answer or with an unknown state
    // nothing can be said about one.
    if (!this.typed || !outcome?.answer || outcome.state === 'unknown') return;
    const hasJoined = isInscribed(outcome.answer, !!this.typed.check);
    // Both true and false are shown to the client; only undefined means there is nothing to tell.
    if (hasJoined !== undefined) await this.dialogs.displayModalInscription(hasJoined);
  };
}
