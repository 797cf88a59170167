import { Component, inject } from '@angular/core';
import { FicRegistrationService } from '@shared/services/transactions/registration.service';
import { BankingStep, HolderStep } from '../registration/registration-account';
import { ConfirmStep, ResultStep } from '../registration/registration-outcome';

/** Whose account the client registers for withdrawals from funds. */
@Component({
  selector: 'app-withdrawals-add-account-holder',
  standalone: false,
  templateUrl: '../registration/registration-account.html',
})
export class WithdrawalsAddAccountHolderPage extends HolderStep {
  readonly flow = inject(FicRegistrationService);
}

/** Which account it is. */
@Component({
  selector: 'app-withdrawals-banking-institution',
  standalone: false,
  templateUrl: '../registration/registration-account.html',
})
export class WithdrawalsBankingInstitutionPage extends BankingStep {
  readonly flow = inject(FicRegistrationService);
}

/** What is about to be registered. */
@Component({
  selector: 'app-withdrawals-confirm-origin',
  standalone: false,
  templateUrl: '../registration/registration-confirm.html',
})
export class WithdrawalsConfirmOriginPage extends ConfirmStep {
  readonly flow = inject(FicRegistrationService);
}

/** Whether it was registered. */
@Component({
  selector: 'app-widthdrawals-result-inscription',
  standalone: false,
  templateUrl: '../registration/registration-result.html',
})
export class WidthdrawalsResultInscriptionPage extends ResultStep {
  readonly flow = inject(FicRegistrationService);
}
