import { Directive, effect, inject, input, OnInit, untracked } from '@angular/core';
import { FormControl } from '@angular/forms';
import { SelectOptions, SelectService } from '@shared/services/select/select.service';
import { TextMap } from '@shared/services/translate/texts';
import { followControl } from '@shared/utils/follow-control';

/** What the choice fields share: the page owns the control and places the options. */
@Directive()
export abstract class SelectField implements OnInit {
  private readonly selects = inject(SelectService);

  /** Reads `label_select`, `error_select` and, in some fields, `placeholder_select`. */
  readonly texts = input.required<TextMap>();
  readonly selectedInput = input.required<FormControl>();
  readonly classCss = input('');
  readonly id = input<string>();
  /** The property by which two items are told apart. Without it only the same object matches. */
  readonly compareProperty = input<string>();
  /** A choice that the page makes for the client. */
  readonly initialValue = input<unknown>();

  protected selectOptions?: SelectOptions;
  protected placeholder = '';
  protected readonly isWrong = followControl(
    this.selectedInput,
    (control) => control.touched && control.invalid,
    false,
  );

  constructor() {
    effect(() => {
      const value = this.initialValue();
      if (value) untracked(() => this.onActiveSelect(value));
    });
  }

  ngOnInit(): void {
    this.selectOptions = this.selects.getDefaultOptions(`qor-select empty-select ${this.classCss()}`);
    this.placeholder = this.readPlaceholder();
  }

  protected abstract readPlaceholder(): string;

  protected readonly compareWithFn = (one: unknown, other: unknown): boolean => {
    const property = this.compareProperty();
    if (one == null || other == null || !property) return one === other;
    const key = (one as Record<string, unknown>)[property];
    return one === other || (key !== undefined && key === (other as Record<string, unknown>)[property]);
  };

  private onActiveSelect(value: unknown): void {
    const control = this.selectedInput();
    control.setValue(value);
    control.markAsTouched();
    control.markAsPristine();
  }
}
