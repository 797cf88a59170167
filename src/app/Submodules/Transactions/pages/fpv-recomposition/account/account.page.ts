/*
 * Lists the pension accounts that can be recomposed and starts the flow with the one the client
 * picks. Loading goes in two stages, since the accounts are requested by a default type of balance
 * that must be known first. Picking an account first checks for an open withdrawal, and only a
 * clear answer starts the recomposition with the account, the loaded info and that balance.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { failed } from '@shared/services/http/http-custom.service';
import { defaultBalance, RecompositionAccount } from '@shared/services/transactions/recomposition-order';
import { RecompositionInfo, RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';
import { StepPage } from '@shared/utils/models/transactions/step-page';

/** The first step of a recomposition: of which pension account. */
@Component({
  selector: 'app-recomposition-account',
  standalone: false,
  templateUrl: './account.page.html',
})
export class AccountPage extends StepPage {
  private readonly router = inject(Router);
  protected readonly flow = inject(RecompositionService);
  protected readonly info = signal<RecompositionInfo | undefined>(undefined);
  /** The type of balance that the accounts are seen by. */
  private balance!: CatalogueItem;

  protected async load(): Promise<unknown[]> {
    const types = await this.flow.getTypesBalance();
    // Ends up undefined both when the request failed and when the list offers no default; either
    // way the answer itself is returned as the one that was of no use.
    const balance = failed(types) ? undefined : defaultBalance(types.items ?? []);
    if (!balance) return [types];
    const info = await this.flow.getAccounts(balance);
    // An answer without a list of accounts counts as a failure too, but an empty list passes.
    if (failed(info) || !info.accountsRecomposition) return [info];
    // Set before `info`, so that whoever sees the accounts can rely on the balance being there.
    this.balance = balance;
    this.info.set(info);
    return [];
  }

  protected goBack(): void {
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }

  /** Begins with an account, unless a withdrawal from the pension fund is still open. */
  protected async onSelectAccount(account: RecompositionAccount): Promise<void> {
    const answer = await this.flow.atTap(() => this.loading.during(() => this.flow.validateTransactionPending()));
    if (!answer) return;
    // An array carries failed answers; the retry repeats the whole check for the same account.
    if (Array.isArray(answer)) await this.offerRetry(answer, () => this.onSelectAccount(account));
    else if (answer.claimPending) {
      // The flow is stopped before the dialog opens, not after the client closes it.
      this.flow.stop();
      await this.dialogs.displayModalByPendingWithdrawFPV();
    } else await this.flow.onInitStartRecompositionFPV(account, this.info()!, this.balance);
  }
}
