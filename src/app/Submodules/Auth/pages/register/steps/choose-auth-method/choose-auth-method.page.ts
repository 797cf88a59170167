import { Component, computed, inject, signal } from '@angular/core';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { hasDialog } from '@shared/services/http/http-custom.service';
import { MfaMethod, RegisterService } from '@shared/services/register/register.service';
import { constants } from '@shared/utils/config/constants';
import { Sending } from '../../../../sending';
import { nextStep } from '../../next-step';

/** The fifth step of the registration: how the client will prove each log-in. */
@Component({
  selector: 'app-choose-auth-method',
  standalone: false,
  templateUrl: './choose-auth-method.page.html',
  styles: '[role="radiogroup"] { margin-bottom: var(--space-6); }',
})
export class ChooseAuthMethodPage {
  private readonly register = inject(RegisterService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly parameterId = this.monitoring.createAction('Authentication method');
  protected readonly sending = new Sending();
  protected readonly goOn = nextStep(constants.endpoints.auth.register.codeTOTP);

  protected readonly mfaChose = signal<MfaMethod | undefined>(undefined);
  /** What the bank has accepted. */
  protected readonly accepted = signal<MfaMethod | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly isDisabledBtn = computed(() => this.sending.isBlocked() || !this.mfaChose());
  protected readonly icon = constants.images.auth.icon_mail;

  protected changeRadio(name: string): void {
    this.mfaChose.set(name === 'sms' ? 'SMS' : 'TOTP');
    this.hasFailed.set(false);
    this.monitoring.sendToDynatrace(name, 'auth_type', 'string', this.parameterId);
    this.monitoring.endAction(this.parameterId);
  }

  protected async onContinue(): Promise<void> {
    // What the client chooses from now on is not what has been sent.
    const method = this.mfaChose();
    if (this.isDisabledBtn() || !method) return;
    this.hasFailed.set(false);
    await this.sending.run(async () => {
      const refusal = await this.register.chooseAuthMethod(method);
      if (!refusal) this.accepted.set(method);
      else this.hasFailed.set(!hasDialog(refusal.failure));
    });
  }
}
