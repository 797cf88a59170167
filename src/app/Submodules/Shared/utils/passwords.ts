import { AbstractControl, ValidationErrors } from '@angular/forms';

/** The special characters that a password may contain. */
export const charactersValid = [...'^$*.[]{}()?"!@#%&/\\,><\':;|_~`=+-'];

/** Marks the control `passwordConfirm` of a form whose two passwords differ. */
export function passwordMatchValidator(form: AbstractControl): ValidationErrors | null {
  const confirmation = form.get('passwordConfirm');
  if (confirmation && confirmation.value !== form.get('password')?.value) {
    confirmation.setErrors({ ...confirmation.errors, NopasswordMatch: true });
  }
  return null;
}
