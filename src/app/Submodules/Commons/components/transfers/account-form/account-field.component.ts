import { Component, computed, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import type { TextMap } from '@shared/services/translate/texts';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import { hasLetters, maxLength } from '@shared/utils/documents';
import { followControl } from '@shared/utils/follow-control';
import {
  ACCOUNT_FIELDS,
  AccountField,
  AccountFieldName,
  AccountForm,
  documentBounds,
  isDifferent,
} from '@shared/utils/models/transactions/account-fields';
import type { BankLists } from '@shared/utils/models/transactions/bank-page-fic';

/** Acronyms among the names of the document types. */
const ACRONYMS = ['NIT', 'NIP'];

/** One field of an account that is typed for one payout. */
@Component({
  selector: 'app-account-field',
  standalone: false,
  templateUrl: './account-field.component.html',
  styleUrl: './account-field.component.scss',
  host: { '[class.half]': 'rule().isHalf' },
})
export class AccountFieldComponent {
  private readonly translate = inject(TranslateCustomService);

  readonly field = input.required<AccountField>();
  readonly form = input.required<AccountForm>();
  readonly lists = input.required<Partial<BankLists>>();

  protected readonly name = computed(() => this.field().name);
  protected readonly id = computed(() => this.field().id);
  protected readonly rule = computed(() => ({ ...ACCOUNT_FIELDS[this.name()], ...this.field() }));
  protected readonly control = computed(() => this.controlOf(this.name()));
  protected readonly value = followControl<unknown>(this.control, ({ value }) => value, null);
  private readonly isMissing = followControl(
    this.control,
    (control) => (control.touched || control.dirty) && control.hasError('required'),
    false,
  );
  protected readonly isDifferent = followControl(
    this.form,
    (form) => !!form.controls[this.name()]?.value && isDifferent(form, this.name()),
    false,
  );
  protected readonly error = computed(() => {
    const { error, different = 'transactions.fic.labels.nonCurrent.DIFFERENT', kind, repeats } = this.rule();
    if (this.isDifferent()) return this.translate.instant(different);
    // Without a word on it, nobody would know why the step doesn't go on.
    const length = kind === 'document' && !repeats ? (this.value() as string | null)?.length : 0;
    const bounds = maxLength(this.documentType()?.strAbreviatura, length);
    if (bounds?.isError) return bounds.message;
    return error && this.isMissing() ? this.translate.instant(error) : '';
  });

  /** The type of document to which the number belongs. */
  private readonly documentType = followControl(
    computed(() => this.controlOf('documentsType')),
    ({ value }) => value as CatalogueItem | null,
    null,
  );
  protected readonly inputType = computed(() => {
    const { kind, isLettered = kind === 'document' && hasLetters(this.documentType()?.strAbreviatura ?? '') } =
      this.rule();
    return isLettered ? 'text' : 'tel';
  });
  protected readonly maxLength = computed(() =>
    this.rule().kind === 'document'
      ? documentBounds(this.documentType()).maxCharacters
      : (this.rule().maxLength ?? 100),
  );

  protected readonly options = computed(() => this.lists()[this.name() as keyof BankLists] ?? []);
  protected readonly texts = computed<TextMap>(() => {
    const { label, placeholder = label } = this.rule();
    const codes = {
      label_select: label,
      placeholder_select: placeholder,
      error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
    };
    return Object.fromEntries(
      Object.entries(codes).map(([name, code]) => [name, { code, text: this.translate.instant(code) }]),
    );
  });

  protected nameOf({ name, strDescripcion }: CatalogueItem): string {
    const text = strDescripcion ?? name ?? '';
    return strDescripcion && !ACRONYMS.includes(text)
      ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()
      : text;
  }

  /** A number belongs to its type of document, and so does the question for a last name. */
  protected onChoose(): void {
    if (this.name() !== 'documentsType') return;
    this.form().controls.document?.reset();
    this.form().controls.confirmDocument?.reset();
    this.form().controls.lastName?.updateValueAndValidity();
  }

  protected onSwitch(isOn: boolean): void {
    this.control().setValue(isOn);
    this.form().controls.accountCustomName?.reset();
  }

  private controlOf(name: AccountFieldName): FormControl {
    return (this.form().controls[name] as FormControl | undefined) ?? new FormControl(null);
  }
}
