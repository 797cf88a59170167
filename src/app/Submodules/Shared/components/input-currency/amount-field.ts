import { DestroyRef, Directive, inject, input, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';

/** What the amount fields share: the page owns the control, the field shows it and watches its errors. */
@Directive()
export abstract class AmountField implements OnInit {
  protected readonly destroyRef = inject(DestroyRef);

  readonly inputControl = input.required<FormControl<number | null>>();
  readonly label = input<string>();
  readonly initialValue = input<number>();
  readonly cssClass = input('');
  readonly id = input<string>();

  protected readonly showMinError = signal(false);
  /** The label as it was when the field was created. */
  protected inputLabel?: string;

  ngOnInit(): void {
    const control = this.inputControl();
    if (this.initialValue()) control.setValue(this.initialValue()!);
    this.inputLabel = this.label();
    control.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => this.onValueChange());
  }

  protected abstract onValueChange(): void;

  /** Whether an amount was entered that breaks this rule. */
  protected breaks(rule: 'min' | 'max'): boolean {
    const control = this.inputControl();
    return !!control.value && control.hasError(rule);
  }
}
