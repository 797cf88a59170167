/*
 * Shows the finished order and hands the tap to the cancellation service, which carries it out.
 * The page changes nothing itself: payee, tax and closing hour are worked out once from the
 * service's data when it is built.
 */
import { Component, inject } from '@angular/core';
import { listedPayee, typedPayee } from '@commons/components/transfers/payee/payee.component';
import { isTaxed, isTyped } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import { constants } from '@shared/utils/config/constants';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';

const { endpoints } = constants;

/** The third step of a cancellation: what is about to happen, and the tap that makes it happen. */
@Component({
  selector: 'app-cancel-confirm',
  standalone: false,
  templateUrl: './cancel-confirm.page.html',
})
export class CancelConfirmPage {
  protected readonly flow = inject(CancelService);
  protected readonly data = this.flow.getDataTransaction();
  /**
   * The destination decides which account must be there: a typed way needs data.typed, another way
   * needs data.accountBank. The step before stores the one that matches.
   */
  protected readonly payee = isTyped(this.data.destination!)
    ? typedPayee(this.data.typed!)
    : listedPayee(this.data.accountBank!);
  protected readonly isTaxed = isTaxed(this.data);
  protected readonly hour = closingHour(this.data.fund?.closingTime);

  protected readonly goBack = (): void => this.flow.goToBack(endpoints.transactions.fic.cancel.bank);
  protected readonly onConfirmWithdraw = () => this.flow.onCancel();
}
