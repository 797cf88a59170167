/*
 * Asks for an amount and a kind of source account, and passes both to the opening service once
 * they are valid. The fund comes from the data that the previous step left in that service.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { OpeningService } from '@shared/services/transactions/opening.service';
import { textMap } from '@shared/services/translate/texts';
import { followControl } from '@shared/utils/follow-control';
import { OriginAccounts } from '@shared/utils/models/transactions/origin-accounts';
import { StepPage } from '@shared/utils/models/transactions/step-page';

/** The second step of an opening: how much, and from which kind of account. */
@Component({
  selector: 'app-opening-ammount',
  standalone: false,
  templateUrl: './opening-ammount.page.html',
})
export class OpeningAmmountPage extends StepPage {
  protected readonly opening = inject(OpeningService);
  /**
   * The route's guard tests for a fund, which the exclamation mark relies on. The rate below
   * counts as present if it holds a digit: 0 does, null does not.
   */
  protected readonly fund = this.opening.getDataTransaction().fund!;
  /** A young fund has none: the bank sends words in its place. */
  protected readonly hasRate = /\d/.test(`${this.fund.profitabilityLastYear ?? ''}`);
  protected override readonly errorText = 'transactions.fic.labels.withdraw.ERROR_SERVICES';
  protected readonly accounts = new OriginAccounts();
  /**
   * 0.01 is the smallest amount accepted and 0 is refused. The empty field needs the required
   * rule, since min lets null pass.
   */
  protected readonly ammount = new FormControl<number | null>(null, [Validators.required, Validators.min(0.01)]);
  private readonly isEnough = followControl(signal(this.ammount), ({ valid }) => valid, false);
  protected readonly isReady = computed(() => !!this.accounts.chosen() && this.isEnough());
  protected readonly accountTexts = textMap({
    label_select: 'transactions.fic.labels.additions.ACCOUNT',
    placeholder_select: 'transactions.payment.CHOOSE_ACCOUNT',
    error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
  });

  protected load(): Promise<unknown[]> {
    return this.accounts.load();
  }

  protected readonly goBack = (): void => this.opening.goToBack(this.opening.home);
  /**
   * Both exclamation marks rest on isReady: it is true only with a chosen account and a valid
   * amount, so this must not run before.
   */
  protected readonly nextStep = () => this.opening.onSelectAmount(this.ammount.value!, this.accounts.chosen()!);
}
