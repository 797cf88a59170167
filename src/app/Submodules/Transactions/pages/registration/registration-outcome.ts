import { Directive } from '@angular/core';
import type { RegistrationService } from '@shared/services/transactions/registration.service';
import { titleCase } from '@shared/utils/texts';

/** The third step: what is about to be registered. `registration-confirm.html` shows it. */
@Directive()
export abstract class ConfirmStep {
  abstract readonly flow: RegistrationService;
  protected readonly titleCase = titleCase;

  /** "Editar" begins with the holder again. */
  protected readonly goBack = (): void => this.flow.goToBack(this.flow.routes.holder);
  protected readonly onConfirm = (): Promise<void> => this.flow.onConfirmRegistration();
}

/** The last step: whether the account was registered. `registration-result.html` shows it. */
@Directive()
export abstract class ResultStep {
  abstract readonly flow: RegistrationService;
  /** The language key of the button below a success. */
  protected readonly button: string = 'transactions.registration.BACK_TO_ACCOUNTS';

  /** For clients who don't want what the button offers below a success. */
  protected readonly leave?: () => void;

  /** No money waits for it: what the bank has not confirmed can be registered again. */
  protected get state(): 'done' | 'refused' | undefined {
    const state = this.flow.getResultTransaction()?.state;
    return state && (state === 'done' ? 'done' : 'refused');
  }
}
