import { Component, effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { ModalErrorGenericComponent } from '@commons/components/dialogs/modal-error-generic/modal-error-generic.component';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { answerOf, failed, isToldFailure } from '@shared/services/http/http-custom.service';
import { ModalService } from '@shared/services/modal/modal.service';
import type { FpvWithdrawalAccount } from '@shared/services/transactions/pension-withdrawal-order';
import { FpvWithdrawalBasicInfo, WithdrawfpvService } from '@shared/services/transactions/withdrawfpv.service';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import { constants } from '@shared/utils/config/constants';
import { StepPage } from '@shared/utils/models/transactions/step-page';
import { isEmpty } from '@shared/utils/models/transactions/verdict';

const { endpoints } = constants;

/** The first step of a withdrawal from the pension fund: from which account. */
@Component({
  selector: 'app-accountfpv',
  standalone: false,
  templateUrl: './account.page.html',
})
export class AccountFpvPage extends StepPage {
  private readonly errors = inject(HandleErrorsService);
  private readonly modals = inject(ModalService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateCustomService);
  protected readonly flow = inject(WithdrawfpvService);
  protected readonly info = signal<FpvWithdrawalBasicInfo | undefined>(undefined);

  constructor() {
    super();
    this.monitoring.enterAction('withdrawal fvp');
    effect((onCleanup) => {
      const { error, accounts } = this.info() ?? {};
      // Beside the accounts an empty one refuses nothing.
      if (!error || (accounts?.length && isEmpty(error))) return;
      const dialog = this.showModalError(error.message ?? '');
      onCleanup(() => void dialog.then((modal) => modal.dismiss()));
    });
  }

  /** A failure leaves the error block, without a dialog of this page's own. */
  protected async load(): Promise<unknown[]> {
    // From here a failing server leads back to the position.
    this.errors.showModalErrorSimple = true;
    const types = await this.flow.getTypesWithdraw();
    const type = failed(types) ? undefined : types.items?.[0];
    const info = type && (await answerOf(this.flow.getAccounts(type)));
    this.info.set(info);
    this.hasFailed.set(!info?.error && !info?.accounts);
    return [];
  }

  protected async onBack(): Promise<void> {
    this.monitoring.enterAction('Cancel withdrawfvp');
    await this.flow.leave(endpoints.consolidated);
  }

  /** Begins with an account, unless a withdrawal is still open. */
  protected async onSelectAccount(account: FpvWithdrawalAccount): Promise<void> {
    // Where a single question fails, the client stays.
    this.errors.showModalErrorSimple = false;
    if (this.monitoring.isMobileDevice())
      this.monitoring.enterAction('account selection', [account.accountName, 'account', 'string']);
    const answer = await this.flow.atTap(() => this.loading.during(() => this.flow.validateTransactionPending()));
    if (!answer) return;
    if (Array.isArray(answer)) await this.offerRetry(answer, () => this.onSelectAccount(account));
    else if (answer.claimPending) {
      this.flow.stop();
      await this.dialogs.displayModalByPendingWithdrawFPV();
    } else await this.flow.onInitStartWithdrawFPV(account, this.info()!);
  }

  /** Tells why nothing can be withdrawn. */
  private showModalError(message: string): Promise<HTMLIonModalElement> {
    const label = this.translate.instant('general.config.labels.CLOSE');
    const action = () => this.router.navigateByUrl(endpoints.consolidated_position);
    return this.modals.presentModal(
      { component: ModalErrorGenericComponent, cssClass: 'modal-qor-generic' },
      {
        title: this.translate.instant('transactions.modalError.LABEL_TITLE_WITHDRAWS'),
        message,
        buttonParams: { label, action },
      },
    );
  }

  // Nobody calls what follows.

  /** Offers to load the page again. */
  readonly onErrorGetData = (): Promise<void> => this.offerRetry(undefined, this.getData);

  /** The same for a failed request, unless the client has been told of it. */
  async onError(failure: unknown): Promise<void> {
    if (!isToldFailure(failure)) await this.onErrorGetData();
  }
}
