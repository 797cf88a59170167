import { Location } from '@angular/common';
import { computed, Directive, inject, signal } from '@angular/core';
import { LoadingService } from '@shared/services/loading/loading.service';
import { CodeInputError } from './components/code-input/code-input.component';
import { Sending } from './sending';

const NO_ERROR: CodeInputError = { isErrorTwoFactor: false, message: '' };
const GENERAL = 'auth.MESSAGE.errors.ERROR_GENERAL';

/** What all pages that ask for a six-digit code have in common. */
@Directive()
export abstract class CodePage {
  protected readonly loading = inject(LoadingService);
  protected readonly sending = new Sending();
  private readonly location = inject(Location);
  private readonly value = signal('');
  /** The bank has refused the code: it has to be edited before it can go out again. */
  private readonly isRefused = signal(false);

  readonly isError = signal(NO_ERROR);
  readonly isDisabledBtn = computed(() => this.sending.isBlocked() || this.isRefused() || this.value().length !== 6);

  /** Behind a code lies the first step, where the client has given the document. */
  protected readonly onBack = (): void => this.location.back();

  changeValue(code: string): void {
    this.value.set(code);
    this.isRefused.set(false);
    this.isError.set(NO_ERROR);
  }

  /** The button "Continuar". */
  async onClick(): Promise<void> {
    if (this.isDisabledBtn()) return;
    this.isError.set(NO_ERROR);
    await this.sending.run(async () => {
      const message = await this.send(this.value());
      if (message) this.showError(message);
    });
  }

  readonly resendCode = async (): Promise<void> => {
    if (!(await this.newCode())) this.showError(GENERAL);
  };

  /** Has a new code made; gives false when that failed. Behind a code on its way there is no need for one. */
  protected async newCode(): Promise<boolean> {
    if (this.sending.isBlocked()) return true;
    this.isError.set(NO_ERROR);
    return this.loading.during(() => this.resend());
  }

  /** Sends the code, and goes on when it is accepted. Gives the key of the text for what went wrong, if there is one. */
  protected abstract send(code: string): Promise<string | undefined>;

  /** Asks the bank for a new code; gives false when that failed. */
  protected abstract resend(): Promise<boolean>;

  private showError(message: string): void {
    this.isError.set({ isErrorTwoFactor: true, message });
    // The general message doesn't speak of the code, which may be tried again.
    this.isRefused.set(message !== GENERAL);
  }
}
