import {
  computed,
  contentChildren,
  Directive,
  effect,
  ElementRef,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TextMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { followControl } from '@shared/utils/follow-control';
import type { SheetRow } from '../list-sheet/list-sheet.component';

/** What the choice fields share: the page owns the control and places the options, a list sheet shows them. */
@Directive()
export abstract class SelectField {
  /** Reads `label_select`, `error_select` and, in some fields, `placeholder_select`. */
  readonly texts = input.required<TextMap>();
  readonly selectedInput = input.required<FormControl>();
  readonly classCss = input('');
  readonly id = input<string>();
  readonly disabled = input(false);
  /** The title of the sheet, where "Seleccionar:" doesn't say enough. */
  readonly heading = input<string>();
  /** The property by which two items are told apart. Without it only the same object matches. */
  readonly compareProperty = input<string>();
  /** A choice that the page makes for the client. */
  readonly initialValue = input<unknown>();
  /** The client has chosen another item. */
  readonly choose = output<unknown>();

  private readonly options = contentChildren<unknown, ElementRef<HTMLIonSelectOptionElement>>(IonSelectOption, {
    read: ElementRef,
  });
  private readonly value = followControl<unknown>(this.selectedInput, (control) => control.value, null);
  protected readonly isLocked = followControl(this.selectedInput, (control) => control.disabled, false);
  protected readonly isWrong = followControl(
    this.selectedInput,
    (control) => !this.isBare && control.touched && control.invalid,
    false,
  );
  /** Without its label and without the text of its error. */
  protected readonly isBare: boolean = false;
  protected readonly isOpen = signal(false);
  protected readonly rows = computed(() =>
    this.options().map(({ nativeElement: { value, textContent } }): SheetRow<unknown> => ({
      value,
      text: textContent.trim(),
    })),
  );
  protected readonly chosen = computed(() => this.rows().find(({ value }) => this.isSame(value, this.value())));
  protected readonly arrow = constants.images.arrowDownGris;

  constructor() {
    effect(() => {
      const value = this.initialValue();
      if (value) untracked(() => this.onActiveSelect(value));
    });
  }

  protected abstract fieldLabel(): string;
  protected abstract placeholder(): string;

  protected open(): void {
    this.isOpen.set(true);
  }

  protected onChoose(value: unknown): void {
    const isOther = !this.isSame(value, this.selectedInput().value);
    this.selectedInput().setValue(value);
    this.selectedInput().markAsDirty();
    if (isOther) this.choose.emit(value);
    this.onClosed();
  }

  protected onClosed(): void {
    this.isOpen.set(false);
    this.selectedInput().markAsTouched();
  }

  private isSame(one: unknown, other: unknown): boolean {
    const property = this.compareProperty();
    if (one == null || other == null || !property) return one === other;
    const key = (one as Record<string, unknown>)[property];
    return one === other || (key !== undefined && key === (other as Record<string, unknown>)[property]);
  }

  private onActiveSelect(value: unknown): void {
    const control = this.selectedInput();
    control.setValue(value);
    control.markAsTouched();
    control.markAsPristine();
  }
}
