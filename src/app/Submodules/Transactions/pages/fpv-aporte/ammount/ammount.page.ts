/*
 * Collects the amount and the origin account of a pension fund contribution and hands both to the
 * contribution flow. Loading fetches the accounts and asks whether an earlier payment is pending;
 * only a status without a pending payment is kept in `free`. Continuing then passes on the chosen
 * account, the typed amount and the closing time from that status.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { failed } from '@shared/services/http/http-custom.service';
import { ContributionService } from '@shared/services/transactions/contribution.service';
import {
  PendingPaymentsService,
  PendingTransactionStatus,
} from '@shared/services/transactions/pending-payments.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { followControl } from '@shared/utils/follow-control';
import { OriginAccounts } from '@shared/utils/models/transactions/origin-accounts';
import { StepPage } from '@shared/utils/models/transactions/step-page';

/** The first step of a contribution to the pension fund: how much, and from which kind of account. */
@Component({
  selector: 'app-contributions-fpv',
  standalone: false,
  templateUrl: './ammount.page.html',
})
export class TransactionsFpvPage extends StepPage {
  private readonly pending = inject(PendingPaymentsService);
  private readonly router = inject(Router);
  protected readonly flow = inject(ContributionService);
  protected override readonly errorText = 'transactions.fic.labels.withdraw.ERROR_SERVICES';
  protected readonly accounts = new OriginAccounts();
  protected readonly minimum = constants.config.transactions.PSE.minAmmount;
  /**
   * Starts empty, which `required` rejects; `min` accepts the minimum itself and anything above
   * it.
   */
  protected readonly ammount = new FormControl<number | null>(null, [
    Validators.required,
    Validators.min(this.minimum),
  ]);
  protected readonly isEnough = followControl(signal(this.ammount), ({ valid }) => valid, false);
  /** The bank's word that no earlier payment is pending. */
  protected readonly free = signal<PendingTransactionStatus | undefined>(undefined);
  protected readonly accountTexts = textMap({
    label_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_PLACEHOLDER',
    placeholder_select: 'transactions.payment.CHOOSE_ACCOUNT',
    error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
  });

  protected async load(): Promise<unknown[]> {
    // Both run side by side, so neither waits for the other. A status already kept in `free` is
    // used again, so a load repeated because of the accounts doesn't ask about pending payments
    // twice.
    const [useless, status] = await Promise.all([
      this.accounts.load(),
      this.free() ?? this.pending.verifyPendingTransactions('fpv'),
    ]);
    // The failed status joins the accounts' own failures, so that the caller gets them all in one
    // list.
    if (failed(status)) return [...useless, status];
    // A pending payment is an answer, not a failure: the list stays empty and `free` stays unset,
    // which is how the two cases differ from a clear status.
    if (status.transactionPending) return [];
    this.free.set(status);
    return useless;
  }

  protected onBack(): void {
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }

  /**
   * The assertions rest on an account being chosen and an amount being entered before this runs;
   * nothing here checks it again.
   */
  protected readonly onContinue = (): Promise<void> =>
    this.flow.onInitStartContributionFPV({
      account: this.accounts.chosen()!,
      ammount: this.ammount.value!,
      closingTime: this.free()?.closingTime,
    });
}
