import { afterNextRender, Component, effect, ElementRef, input, output, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';

/** What went wrong with the code: the page shows and clears it. */
export interface CodeInputError {
  isErrorTwoFactor: boolean;
  message: string;
}

/**
 * The six-digit code, with the choice to keep the device and the link that asks for a new code. The page's button stands
 * right below the code: whatever is shown besides comes after it.
 */
@Component({
  selector: 'app-code-input',
  standalone: false,
  templateUrl: './code-input.component.html',
  styleUrl: './code-input.component.scss',
  // While the loading overlay stands, it keeps the focus. When it has gone, its element has yet to be removed.
  host: { '(document:ionLoadingDidDismiss)': 'takeFocusSoon()' },
})
export class CodeInputComponent {
  readonly subTitle = input('');
  readonly email = input('');
  readonly subTitle2 = input('');
  readonly numberPhone = input('');
  readonly isError = input<CodeInputError>({ isErrorTwoFactor: false, message: '' });
  readonly isDeviceFrequent = input(false);
  readonly isResendCode = input(true);
  readonly resendCode = input<() => unknown>();
  readonly cssAuthCode = input('');
  /** The code after every change, the empty one included. */
  readonly value = output<string>();
  readonly saveDevice = output<boolean>();
  /** The page's button, or Enter. */
  readonly send = output();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  protected readonly form = new FormGroup({
    code: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.minLength(6), Validators.maxLength(6)],
    }),
    saveDevice: new FormControl(false, { nonNullable: true }),
  });

  constructor() {
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      const { code, saveDevice } = this.form.getRawValue();
      this.value.emit(code);
      this.saveDevice.emit(saveDevice);
    });
    afterNextRender(() => this.takeFocus());
    // An answer can be quicker than the overlay.
    effect(() => {
      if (this.isError().isErrorTwoFactor) this.takeFocusSoon();
    });
  }

  protected takeFocusSoon(): void {
    setTimeout(() => this.takeFocus());
  }

  protected onResend(): void {
    this.form.reset();
    this.resendCode()?.();
  }

  /** A refused code is selected: the next digit takes its place. */
  private takeFocus(): void {
    const { nativeElement } = this.field();
    nativeElement.focus();
    if (this.isError().isErrorTwoFactor) nativeElement.select();
  }
}
