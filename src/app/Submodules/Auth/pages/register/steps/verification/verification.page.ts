import { Component } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { nextStep } from '../../next-step';
import { CodeStep } from '../code-step';

/** The fourth step of the registration: a code shows that the client reads the mail of the address. */
@Component({
  selector: 'app-verification',
  standalone: false,
  templateUrl: '../code-step.html',
})
export class VerificationPage extends CodeStep {
  protected readonly title = 'auth.REGISTER.step4.title';
  protected readonly subTitle = 'auth.REGISTER.step4.SUBTITLE';
  protected readonly step = 4;
  protected override readonly email = this.register.registration.emailDestination;
  protected readonly goOn = nextStep(constants.endpoints.auth.register.chooseMethod);

  protected check(code: string) {
    return this.register.validateCode(code);
  }

  protected async resend(): Promise<boolean> {
    return !(await this.register.resendCodeFromLogin());
  }
}
