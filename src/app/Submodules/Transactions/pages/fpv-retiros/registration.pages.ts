/*
 * Binds the shared registration steps to the pension fund. Logic and templates come from the
 * registration folder; the classes here supply FpvRegistrationService as the flow and change a few
 * switches and texts. Fields of a subclass are set after those of its base, so a base class may
 * read flow only in methods or callbacks, not in its own initialisers.
 */
import { Component, inject } from '@angular/core';
import { FpvRegistrationService } from '@shared/services/transactions/registration.service';
import { BankingStep, HolderStep } from '../registration/registration-account';
import { ConfirmStep, ResultStep } from '../registration/registration-outcome';

/** Whose account the client registers for withdrawals from the pension fund. */
@Component({
  selector: 'app-holder',
  standalone: false,
  templateUrl: '../registration/registration-account.html',
})
export class HolderPage extends HolderStep {
  readonly flow = inject(FpvRegistrationService);
}

/** Which account it is. */
@Component({
  selector: 'app-banking',
  standalone: false,
  templateUrl: '../registration/registration-account.html',
})
export class BankingPage extends BankingStep {
  readonly flow = inject(FpvRegistrationService);
  /**
   * Makes load() in BankingStep leave the electronic deposit out of the types of account.
   */
  protected override readonly hasDeposits = false;
  /**
   * Without an account number entered earlier, load() then leaves bank and type unchosen.
   */
  protected override readonly hasFirstChoices = false;
  protected override readonly next = 'transactions.steps.NEXT';
}

/** What is about to be registered. */
@Component({
  selector: 'app-confirm-origin',
  standalone: false,
  templateUrl: '../registration/registration-confirm.html',
})
export class ConfirmOriginPage extends ConfirmStep {
  readonly flow = inject(FpvRegistrationService);
}

/** Whether it was registered. */
@Component({
  selector: 'app-result-origin',
  standalone: false,
  templateUrl: '../registration/registration-result.html',
})
export class ResultOriginPage extends ResultStep {
  readonly flow = inject(FpvRegistrationService);
  protected override readonly button = 'transactions.registration.GO_ON';
  /**
   * The base class leaves this undefined; here it leads to the bank route of the registration
   * flow.
   */
  protected override readonly leave?: () => void = () => this.flow.goToBack(this.flow.routes.bank);
}
