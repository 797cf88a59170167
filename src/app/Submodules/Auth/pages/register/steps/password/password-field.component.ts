import { Component, computed, input, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { constants } from '@shared/utils/config/constants';
import type { Meter } from './password-meter';

const { icon_eye, icon_eye_close, icon_item_correct } = constants.images.auth;

const VERDICTS: Record<Meter['label'], string> = {
  INVALID: 'auth.REGISTER.step3.meter.INVALID',
  WEAK: 'auth.REGISTER.step3.meter.WEAK',
  FAIR: 'auth.REGISTER.step3.meter.FAIR',
  STRONG: 'auth.REGISTER.step3.meter.STRONG',
  SAME: 'auth.REGISTER.step3.meter.SAME',
  DIFFERENT: 'auth.REGISTER.step3.meter.DIFFERENT',
};

/** A field for a new password, with what there is to say about it. */
@Component({
  selector: 'app-password-field',
  standalone: false,
  template: `
    <app-qor-auth-input
      [id]="name()"
      [attr.id]="name()"
      [placeholder]="placeholder()"
      [type]="isShowPassword() ? 'text' : 'password'"
      [icon]="icon()"
      [isIconToggle]="true"
      [onToggleIcon]="toggle"
      [minlength]="8"
      [maxlength]="16"
      [readOnly]="readOnly()"
      [inputControl]="control()"
    />
    <div class="meter" role="status">
      @if (meter(); as meter) {
        @if (meter.bar) {
          <span [class]="'bar bar--' + meter.bar"></span>
        }
        <p [class.invalid]="!meter.bar">
          @if (meter.bar === 'good') {
            <img [src]="check" alt="" />
          }
          {{ verdicts[meter.label] | translate }}
        </p>
      }
    </div>
  `,
  styleUrl: './password-field.component.scss',
})
export class PasswordFieldComponent {
  readonly name = input.required<string>();
  readonly placeholder = input.required<string>();
  readonly control = input.required<FormControl<string>>();
  readonly readOnly = input(false);
  readonly meter = input<Meter>();

  protected readonly isShowPassword = signal(false);
  protected readonly icon = computed(() => (this.isShowPassword() ? icon_eye_close : icon_eye));
  protected readonly verdicts = VERDICTS;
  protected readonly check = icon_item_correct;
  protected readonly toggle = (): void => this.isShowPassword.update((shown) => !shown);
}
