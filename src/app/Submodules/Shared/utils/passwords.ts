import type { ValidatorFn } from '@angular/forms';

/** The special characters that a password may contain. */
export const charactersValid = [...'^$*.[]{}()?"!@#%&/\\,><\':;|_~`=+-'];

// Nobody calls what follows.

/** For a form with a `password` and a `passwordConfirm`: the second is wrong for as long as it differs from the first. */
export const passwordMatchValidator: ValidatorFn = (form) => {
  const confirm = form.get('passwordConfirm')!;
  const errors = { ...confirm.errors };
  delete errors['NopasswordMatch'];
  if (confirm.value !== form.get('password')!.value) errors['NopasswordMatch'] = true;
  confirm.setErrors(Object.keys(errors).length > 0 ? errors : null);
  return null;
};
