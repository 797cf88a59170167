import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  input,
  OnInit,
  output,
  signal,
  untracked,
} from '@angular/core';
import { ValidationErrors } from '@angular/forms';
import { constants } from '@shared/utils/config/constants';
import { AmountField } from './amount-field';

/** Below this amount the short note speaks of the minimum. */
const SHORT_NOTE_MINIMUM = 100_000;

/** The money field of the transactions. */
@Component({
  selector: 'app-input-currency',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './input-currency.component.html',
  styleUrl: './amount-field.scss',
})
export class InputCurrencyComponent extends AmountField implements OnInit {
  readonly isLabel = input(false);
  readonly inputType = input('text');
  readonly maxLength = input(15);
  readonly minValue = input<number>();
  readonly maxValue = input<number>();
  readonly maxDailyAmount = input<number>();
  readonly descriptionMaxError = input<string>();
  readonly isVisibleError = input(true);
  readonly isShowErrors = input(true);
  /** Whether the amount may be used. */
  readonly inputValid = output<boolean>();
  readonly valueInput = output<number | null>();

  protected readonly isFocus = signal(false);
  protected readonly showMaxError = signal(false);
  protected readonly value = signal<number | null>(null);
  protected readonly format = computed(() => ({ prefix: '$', precision: 2, maxLength: this.maxLength() }));
  protected readonly isBelowShortNote = computed(() => (this.value() ?? 0) < SHORT_NOTE_MINIMUM);
  protected readonly shortNoteMinimum = SHORT_NOTE_MINIMUM;
  protected readonly digits = constants.config.formats.currency;

  constructor() {
    super();
    // New bounds judge the amount that is already there.
    let isFirst = true;
    effect(() => {
      this.minValue();
      this.maxValue();
      if (!isFirst) untracked(() => this.inputControl().updateValueAndValidity());
      isFirst = false;
    });
  }

  override ngOnInit(): void {
    const control = this.inputControl();
    control.addValidators(this.checkBounds);
    control.updateValueAndValidity({ emitEvent: false });
    this.destroyRef.onDestroy(() => {
      control.removeValidators(this.checkBounds);
      control.updateValueAndValidity({ emitEvent: false });
    });
    this.inputValid.emit(control.valid);
    super.ngOnInit();
    this.value.set(control.value);
  }

  protected onFocus(): void {
    this.isFocus.set(true);
    const control = this.inputControl();
    if (control.touched) return;
    control.markAsTouched();
    this.inputValid.emit(false);
  }

  protected onBlur(): void {
    this.isFocus.set(false);
    this.checkMinimum();
  }

  protected override onValueChange(): void {
    this.value.set(this.inputControl().value);
    this.checkMinimum();
    this.showMaxError.set(this.breaks('max'));
    this.inputValid.emit(!this.showMaxError() && !this.showMinError() && !this.inputControl().invalid);
  }

  private checkMinimum(): void {
    this.valueInput.emit(this.inputControl().value);
    this.showMinError.set(this.breaks('min'));
  }

  /** The field's own rules, beside those of the page. An empty field breaks none. */
  private readonly checkBounds = (): ValidationErrors | null => {
    const amount = this.inputControl().value;
    if (amount == null) return null;
    const min = Math.max(this.minValue() ?? 0, 0);
    const max = this.maxValue() ?? Infinity;
    const errors = {
      ...(amount < min && { min: { min, actual: amount } }),
      ...(amount > max && { max: { max, actual: amount } }),
    };
    return Object.keys(errors).length > 0 ? errors : null;
  };
}
