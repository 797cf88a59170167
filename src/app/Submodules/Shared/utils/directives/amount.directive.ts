import { DestroyRef, Directive, effect, ElementRef, forwardRef, inject, input } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { Maskito } from '@maskito/core';
import { AmountFormat, amountMask, formatAmount, parseAmount } from '../amounts';

/** Binds a text field that shows an amount to a control that holds the number. */
@Directive({
  selector: 'input[appAmount]',
  standalone: false,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => AmountDirective), multi: true }],
  host: { inputmode: 'decimal', autocomplete: 'off', '(input)': 'onInput()', '(blur)': 'onBlur()' },
})
export class AmountDirective implements ControlValueAccessor {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private mask?: Maskito;
  private onChange: (amount: number | null) => void = () => undefined;
  private onTouched: () => void = () => undefined;

  readonly appAmount = input.required<AmountFormat>();

  constructor() {
    effect(() => {
      this.mask?.destroy();
      this.mask = new Maskito(this.field, amountMask(this.appAmount()));
    });
    inject(DestroyRef).onDestroy(() => this.mask?.destroy());
  }

  writeValue(amount: number | null): void {
    this.field.value = formatAmount(amount, this.appAmount());
  }

  registerOnChange(action: (amount: number | null) => void): void {
    this.onChange = action;
  }

  registerOnTouched(action: () => void): void {
    this.onTouched = action;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  protected onBlur(): void {
    // The mask leaves its prefix behind in an emptied field.
    if (parseAmount(this.field.value) === null) this.field.value = '';
    this.onTouched();
  }

  protected onInput(): void {
    this.onChange(parseAmount(this.field.value));
  }
}
