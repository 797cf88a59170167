import { Component, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { hasDialog } from '@shared/services/http/http-custom.service';
import { RegisterService } from '@shared/services/register/register.service';
import { constants } from '@shared/utils/config/constants';
import { charactersValid } from '@shared/utils/passwords';
import { Sending } from '../../../../sending';
import { nextStep } from '../../next-step';
import { judge } from './password-meter';

/** The third step of the registration: the new password, typed twice. */
@Component({
  selector: 'app-password',
  standalone: false,
  templateUrl: './password.page.html',
  styleUrl: './password.page.scss',
})
export class PasswordPage {
  private readonly register = inject(RegisterService);
  private readonly goOn = nextStep(constants.endpoints.auth.register.verification);
  protected readonly sending = new Sending();

  protected readonly controls = {
    password: new FormControl('', { nonNullable: true }),
    passwordConfirm: new FormControl('', { nonNullable: true }),
  };
  private readonly password = toSignal(this.controls.password.valueChanges, { initialValue: '' });
  private readonly passwordConfirm = toSignal(this.controls.passwordConfirm.valueChanges, { initialValue: '' });
  protected readonly state = computed(() => judge(this.password(), this.passwordConfirm()));

  protected readonly characters = charactersValid.join(' ');
  protected readonly hasFailed = linkedSignal({ source: this.state, computation: () => false });
  protected readonly isDisabledBtn = computed(() => this.sending.isBlocked() || !this.state().isAccepted);

  protected async onContinue(): Promise<void> {
    if (this.isDisabledBtn()) return;
    this.hasFailed.set(false);
    await this.sending.run(async () => {
      const refusal = await this.register.registerUser(this.password());
      if (!refusal) await this.goOn();
      else this.hasFailed.set(!hasDialog(refusal.failure));
    });
  }
}
