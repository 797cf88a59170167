import {
  afterRenderEffect,
  Directive,
  ElementRef,
  input,
  linkedSignal,
  output,
  Signal,
  viewChild,
} from '@angular/core';
import { FormControl } from '@angular/forms';

/** What the text fields share: they can show a value of the page's without writing it into the control. */
@Directive()
export abstract class TextField {
  readonly initialValue = input<string>();
  readonly cssClass = input('');
  readonly label = input<string>();
  /** What the page finds wrong, as the client is to read it. */
  readonly inputError = input('');
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  constructor() {
    afterRenderEffect(() => {
      const text = this.initialValue();
      if (text !== undefined) this.field().nativeElement.value = text;
    });
  }
}

/** The fields for document and account numbers. */
@Directive()
export abstract class MaskedField extends TextField {
  readonly inputType = input<'text' | 'tel'>('text');
  readonly id = input<string>();
  readonly inputValid = output<boolean>();
  /** The last entry was refused, because the field has no room for it. */
  protected readonly isTooLong = linkedSignal({ source: () => this.maxLength(), computation: () => false });

  /** The control that holds the value. */
  protected abstract readonly bound: Signal<FormControl<string | null>>;
  /** The control that the first visit marks, so that the page may show what is missing. */
  abstract readonly inputControl: Signal<FormControl | undefined>;
  abstract readonly maxLength: Signal<number | undefined>;

  protected onFocus(): void {
    const control = this.inputControl();
    if (!control || control.touched) return;
    control.markAsTouched();
    this.inputValid.emit(false);
  }
}
