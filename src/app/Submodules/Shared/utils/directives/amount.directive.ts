import { DestroyRef, Directive, effect, ElementRef, forwardRef, inject, input, output } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { Maskito } from '@maskito/core';
import { AmountFormat, amountMask, formatAmount, parseAmount, toTypedNotation } from '../amounts';
import { FieldText, fieldText, findEntry } from './entry';

/** Binds a text field that shows an amount to a control that holds the number. */
@Directive({
  selector: 'input[appAmount]',
  standalone: false,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => AmountDirective), multi: true }],
  host: {
    inputmode: 'decimal',
    autocomplete: 'off',
    '(input)': 'onInput($event)',
    '(compositionstart)': 'onComposing()',
    '(compositionend)': 'onComposed()',
    '(blur)': 'onBlur()',
  },
})
export class AmountDirective implements ControlValueAccessor {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private mask?: Maskito;
  private onChange: (amount: number | null) => void = () => undefined;
  private onTouched: () => void = () => undefined;
  /** The field before a keyboard began to compose. */
  private before: FieldText = { text: '', caret: 0 };
  /** The field after its last entry. */
  private text = '';

  readonly appAmount = input.required<AmountFormat>();
  /** An entry was refused, because the field has no room for it. */
  readonly tooLong = output<void>();
  /** An entry was refused, because it is no amount. */
  readonly noAmount = output<void>();

  constructor() {
    effect(() => {
      this.mask?.destroy();
      this.mask = new Maskito(
        this.field,
        amountMask(this.appAmount(), (why) => this[why].emit()),
      );
    });
    inject(DestroyRef).onDestroy(() => this.mask?.destroy());
  }

  writeValue(amount: number | null): void {
    this.field.value = this.text = formatAmount(amount, this.appAmount());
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
    if (parseAmount(this.field.value) === null) this.field.value = this.text = '';
    this.onTouched();
  }

  protected onInput(event: Event): void {
    const { value } = this.field;
    const { inputType, isComposing } = event as InputEvent;
    if (!inputType || inputType === 'insertReplacementText') {
      // The browser has filled the field in, past the mask, which reads amounts only as they are entered.
      event.stopImmediatePropagation();
      this.field.value = this.text;
      this.field.setSelectionRange(0, this.text.length);
      this.press('insertText', value);
      return;
    }
    this.text = value;
    this.onChange(parseAmount((isComposing ? toTypedNotation(value) : value) ?? ''));
  }

  protected onComposing(): void {
    this.before = fieldText(this.field);
  }

  /** Some keyboards hand over a whole word. The mask has to see its keys one by one, or "1500.50" becomes 150050. */
  protected onComposed(): void {
    const { text } = this.before;
    const { value } = this.field;
    if (value === text) return;
    const [start, end] = findEntry(this.before, this.field);
    this.field.value = text;
    this.field.setSelectionRange(start, text.length - (value.length - end));
    if (start === end) this.press('deleteContentBackward');
    for (const key of value.slice(start, end)) this.press('insertText', key);
  }

  private press(inputType: string, data?: string): void {
    const options = { inputType, data, bubbles: true, cancelable: true };
    if (this.field.dispatchEvent(new InputEvent('beforeinput', options))) {
      this.field.dispatchEvent(new InputEvent('input', options));
    }
  }
}
