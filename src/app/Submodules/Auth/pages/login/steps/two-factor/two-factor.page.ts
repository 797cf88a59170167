import { Component, DestroyRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AuthService } from '@shared/services/auth/auth.service';
import { SignInSequence } from '@shared/services/auth/sign-in-sequence';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { isServiceFailure, refusalCode } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { CodePage } from '../../../../code-page';

/** A time-based log-in is renewed this often while its code is awaited, in ms. */
const RENEWAL = 300_000;

/** The second step of the log-in: a six-digit code. */
@Component({
  selector: 'app-two-factor',
  standalone: false,
  templateUrl: './two-factor.page.html',
})
export class TwoFactorPage extends CodePage {
  private readonly auth = inject(AuthService);
  private readonly sequence = inject(SignInSequence);
  private readonly router = inject(Router);
  private readonly monitoring = inject(DynatraceInformationService);
  private saveDevice = false;
  private parameterId?: number;

  private readonly session = this.auth.getUserDataSession();
  readonly typeMethod = this.session?.type === 'TOTP' ? 'TOTP' : 'SMS';
  protected readonly subTitle =
    this.typeMethod === 'SMS' ? 'auth.LOGIN.two_factor.SMS.subtitle' : 'auth.LOGIN.two_factor.TOTP.subtitle';
  readonly phone = this.typeMethod === 'SMS' ? (this.session?.delivery ?? '') : '';
  readonly isErrorTSL = toSignal(inject(HandleErrorsService).getIsErrorTSL(), { requireSync: true });

  constructor() {
    super();
    if (this.monitoring.isMobileDevice()) this.parameterId = this.monitoring.createAction('Two-factor duration');
    const renewal = this.typeMethod === 'TOTP' ? setInterval(() => void this.newCode(), RENEWAL) : undefined;
    inject(DestroyRef).onDestroy(() => {
      clearInterval(renewal);
      this.monitoring.endAction(this.parameterId);
    });
  }

  changeSaveDevice(saveDevice: boolean): void {
    this.saveDevice = saveDevice;
  }

  protected async send(code: string): Promise<string | undefined> {
    const outcome = await this.sequence.sendCode(code, this.saveDevice);
    if (outcome.kind === 'signed-in' && (await this.complete(outcome.idToken))) return undefined;
    if (!this.session?.isCodeAwaited) {
      // No code can mend this attempt any more: the client starts again.
      this.auth.hasFailed = true;
      await this.router.navigateByUrl(constants.endpoints.auth.login.home);
      return undefined;
    }
    return this.refusal(outcome.kind === 'failed' ? outcome.failure : undefined);
  }

  protected resend(): Promise<boolean> {
    return this.sequence.resendCode();
  }

  private complete(idToken: string): Promise<boolean> {
    const isEnrolling = this.auth.getUserDataSession()?.isConfigBiometric;
    return isEnrolling
      ? this.auth.finishEnrolment(idToken, this.loading)
      : this.auth.otherLogin({ idToken }, this.loading);
  }

  /** Whatever the bank refuses here, it is the code; without an answer the general message is the honest one. */
  private refusal(failure: unknown): string | undefined {
    if (isServiceFailure(failure)) return undefined;
    return refusalCode(failure) ? 'auth.MESSAGE.errors.ERROR_MESSAGE' : 'auth.MESSAGE.errors.ERROR_GENERAL';
  }
}
