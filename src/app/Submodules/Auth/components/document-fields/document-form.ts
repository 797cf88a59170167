import { computed, signal, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import {
  appliNumberverification,
  DEFAULT_BOUNDS,
  DocumentBounds,
  hasLetters,
  minMaxLength,
} from '@shared/utils/documents';

/** A field that has to be filled in, within its length. */
export const within = ({ minCharacters, maxCharacters }: DocumentBounds): ValidatorFn[] => [
  Validators.required,
  Validators.minLength(minCharacters),
  Validators.maxLength(maxCharacters),
];

/** Type and number of the client's document. */
export class DocumentForm {
  readonly controls = {
    typeDocument: new FormControl<CatalogueItem | null>(null, Validators.required),
    documentNumber: new FormControl('', { nonNullable: true, validators: within(DEFAULT_BOUNDS) }),
  };
  readonly group = new FormGroup(this.controls);
  readonly minMaxlengthDocument = signal(DEFAULT_BOUNDS);
  /** Digits only, or letters as well: the document type says. */
  readonly typeInputDocument = signal<'tel' | 'text'>('tel');
  private readonly value = toSignal(this.group.valueChanges, { initialValue: this.group.value });

  /** The chosen type. */
  readonly type = computed(() => this.value().typeDocument ?? undefined);

  /** Fields that were left out although a later one is filled in. */
  readonly missing = computed(() => {
    const { typeDocument, documentNumber } = this.value();
    const isNextFilled = this.isNextFilled();
    return {
      typeDocument: !typeDocument && (!!documentNumber || isNextFilled),
      documentNumber: !documentNumber && isNextFilled,
    };
  });
  readonly isIncomplete = computed(() => this.missing().typeDocument || this.missing().documentNumber);

  /** `isNextFilled` tells whether the client has gone on to the fields behind these. */
  constructor(private readonly isNextFilled: Signal<boolean> = signal(false)) {}

  /** The type's letter. */
  get idType(): string {
    return this.controls.typeDocument.value?.strAbreviatura ?? '';
  }

  /** The number as the bank knows it. */
  get idNumber(): string {
    return appliNumberverification(this.controls.documentNumber.value, this.idType);
  }

  /** The name under which the client signs in. */
  get username(): string {
    return `${this.idType}${this.idNumber}`;
  }

  /** Another type has its own rules, and starts with an empty number. */
  changeType(item: CatalogueItem): void {
    const letter = item.strAbreviatura ?? '';
    const bounds = minMaxLength(letter);
    this.minMaxlengthDocument.set(bounds);
    this.typeInputDocument.set(hasLetters(letter) ? 'text' : 'tel');
    this.controls.documentNumber.setValidators(within(bounds));
    this.group.reset({ typeDocument: item });
  }
}
