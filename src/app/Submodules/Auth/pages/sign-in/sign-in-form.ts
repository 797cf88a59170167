import { computed, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { SignInCredentials } from '@shared/services/auth/sign-in';
import {
  appliNumberverification,
  DEFAULT_BOUNDS,
  DocumentBounds,
  hasLetters,
  minMaxLength,
} from '@shared/utils/documents';

const PASSWORD: DocumentBounds = { minCharacters: 8, maxCharacters: 16 };

const within = ({ minCharacters, maxCharacters }: DocumentBounds): ValidatorFn[] => [
  Validators.required,
  Validators.minLength(minCharacters),
  Validators.maxLength(maxCharacters),
];

/** Document, password and, where new terms wait, their acceptance: the form of both log-in pages. */
export class SignInForm {
  private readonly acceptance = signal(false);

  readonly controls = {
    typeDocument: new FormControl<CatalogueItem | null>(null, Validators.required),
    documentNumber: new FormControl('', { nonNullable: true, validators: within(DEFAULT_BOUNDS) }),
    password: new FormControl('', { nonNullable: true, validators: within(PASSWORD) }),
    termschecked: new FormControl(false, { nonNullable: true }),
  };
  readonly group = new FormGroup(this.controls);
  readonly password = PASSWORD;
  readonly minMaxlengthDocument = signal(DEFAULT_BOUNDS);
  /** Digits only, or letters as well: the document type says. */
  readonly typeInputDocument = signal<'tel' | 'text'>('tel');
  readonly value = toSignal(this.group.valueChanges, { initialValue: this.group.value });
  private readonly status = toSignal(this.group.statusChanges, { initialValue: this.group.status });
  readonly isValid = computed(() => this.status() === 'VALID');
  /** While terms are pending the document and the password stay as they were sent. */
  readonly isReadOnly = this.acceptance.asReadonly();

  /** Fields that were left out although a later one is filled in. */
  readonly missing = computed(() => {
    const { typeDocument, documentNumber, password } = this.value();
    return {
      typeDocument: !typeDocument && !!(documentNumber || password),
      documentNumber: !documentNumber && !!password,
    };
  });
  readonly isIncomplete = computed(() => this.missing().typeDocument || this.missing().documentNumber);

  get credentials(): SignInCredentials {
    const letter = this.controls.typeDocument.value?.strAbreviatura ?? '';
    const { documentNumber, password } = this.controls;
    return { username: `${letter}${appliNumberverification(documentNumber.value, letter)}`, password: password.value };
  }

  /** Another document starts the form afresh. */
  changeTypeDocument(item: CatalogueItem): void {
    const letter = item.strAbreviatura ?? '';
    const bounds = minMaxLength(letter);
    this.minMaxlengthDocument.set(bounds);
    this.typeInputDocument.set(hasLetters(letter) ? 'text' : 'tel');
    this.controls.documentNumber.setValidators(within(bounds));
    this.expectAcceptance(false);
    this.group.reset({ typeDocument: item });
  }

  /** From now on the form is complete only with the terms accepted, or without them again. */
  expectAcceptance(expected: boolean): void {
    this.acceptance.set(expected);
    this.controls.termschecked.setValidators(expected ? Validators.requiredTrue : null);
    this.controls.termschecked.reset();
    this.controls.termschecked.updateValueAndValidity();
  }
}
