import { computed, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SignInCredentials } from '@shared/services/auth/sign-in';
import { DocumentForm, within } from '../components/document-fields/document-form';

const PASSWORD = { minCharacters: 8, maxCharacters: 16 };

/** Document, password and, where new terms wait, their acceptance: the form of both log-in pages. */
export class SignInForm {
  private readonly acceptance = signal(false);

  readonly controls = {
    password: new FormControl('', { nonNullable: true, validators: within(PASSWORD) }),
    termschecked: new FormControl(false, { nonNullable: true }),
  };
  private readonly password = toSignal(this.controls.password.valueChanges, { initialValue: '' });
  readonly document = new DocumentForm(computed(() => !!this.password()));
  readonly group = new FormGroup({ document: this.document.group, ...this.controls });
  readonly passwordBounds = PASSWORD;
  private readonly status = toSignal(this.group.statusChanges, { initialValue: this.group.status });
  readonly isValid = computed(() => this.status() === 'VALID');
  readonly isAccepted = toSignal(this.controls.termschecked.valueChanges, { initialValue: false });
  /** While terms are pending the document and the password stay as they were sent. */
  readonly isReadOnly = this.acceptance.asReadonly();

  get credentials(): SignInCredentials {
    return { username: this.document.username, password: this.controls.password.value };
  }

  /** Another document starts the form afresh. */
  restart(): void {
    this.expectAcceptance(false);
    this.controls.password.reset();
  }

  /** From now on the form is complete only with the terms accepted, or without them again. */
  expectAcceptance(expected: boolean): void {
    this.acceptance.set(expected);
    this.controls.termschecked.setValidators(expected ? Validators.requiredTrue : null);
    this.controls.termschecked.reset();
    this.controls.termschecked.updateValueAndValidity();
  }
}
