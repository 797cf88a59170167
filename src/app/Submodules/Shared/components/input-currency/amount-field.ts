import { computed, DestroyRef, Directive, inject, input, linkedSignal, OnInit, Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ValidationErrors } from '@angular/forms';
import { AmountFormat, formatAmount } from '@shared/utils/amounts';
import { followControl } from '@shared/utils/follow-control';

/** What the amount fields share: the page owns the control, the field shows it, watches its errors and adds its own. */
@Directive()
export abstract class AmountField implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly inputControl = input.required<FormControl<number | null>>();
  readonly label = input<string>();
  readonly initialValue = input<number>();
  readonly cssClass = input('');
  readonly id = input<string>();

  /** A note under the field. */
  readonly description = input<string>();

  protected abstract readonly format: Signal<AmountFormat>;
  protected readonly showMinError = signal(false);
  protected readonly value = followControl(this.inputControl, (control) => control.value, null);
  /** The last entry was no amount. The field stays as it was, until there is another one. */
  protected readonly isRefused = linkedSignal({ source: this.value, computation: () => false });
  /** A long amount is written smaller. */
  protected readonly length = computed(() => Math.max(formatAmount(this.value(), this.format()).length, 14));

  ngOnInit(): void {
    const control = this.inputControl();
    control.addValidators(this.checkBounds);
    control.updateValueAndValidity({ emitEvent: false });
    this.destroyRef.onDestroy(() => {
      control.removeValidators(this.checkBounds);
      control.updateValueAndValidity({ emitEvent: false });
    });
    this.onCreated();
    if (this.initialValue()) control.setValue(this.initialValue()!);
    // An amount that stands here already is judged like a typed one.
    if (control.value) this.judge();
    control.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => this.onValueChange());
  }

  protected onValueChange(): void {
    this.judge();
  }

  /** Decides which errors the field shows. */
  protected judge(): void {
    this.showMinError.set(this.breaks('min'));
  }

  /** Runs before the field's own first value is set. */
  protected onCreated(): void {}

  /** The smallest and the largest amount; money is never below zero. */
  protected bounds(): [min: number, max: number] {
    return [0, Infinity];
  }

  /** Whether the client has tried to enter another amount than this one. */
  protected isOther(_amount: number): boolean {
    return false;
  }

  /** Whether an amount was entered that breaks this rule. */
  protected breaks(rule: 'min' | 'max'): boolean {
    const control = this.inputControl();
    return !!control.value && control.hasError(rule);
  }

  /** The field's own rules, beside those of the page. An empty field breaks none. */
  private readonly checkBounds = (): ValidationErrors | null => {
    const actual = this.inputControl().value;
    const [min, max] = this.bounds();
    if (actual == null) return null;
    const errors = {
      ...(actual < min && { min: { min, actual } }),
      ...(actual > max && { max: { max, actual } }),
      ...(this.isOther(actual) && { tooLong: true }),
    };
    return Object.keys(errors).length ? errors : null;
  };
}
