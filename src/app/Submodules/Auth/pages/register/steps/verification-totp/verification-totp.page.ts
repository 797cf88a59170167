import { Component } from '@angular/core';
import { CodeStep } from '../code-step';

/** The last step of the registration with an authenticator app: the app's first code. */
@Component({
  selector: 'app-verification-totp',
  standalone: false,
  templateUrl: '../code-step.html',
})
export class VerificationTotpPage extends CodeStep {
  protected readonly title = 'auth.REGISTER.step6.title';
  protected readonly subTitle = 'auth.REGISTER.step6.subtitle';
  protected readonly step = 5;
  protected override readonly hasResend = false;
  protected override readonly wrongCode = 'auth.MESSAGE.errors.ERROR_MESSAGE';
  protected readonly goOn = () => this.isDone.set(true);

  protected check(code: string) {
    return this.register.validateTotpToken(code);
  }

  /** The app itself makes the codes. */
  protected async resend(): Promise<boolean> {
    return true;
  }
}
