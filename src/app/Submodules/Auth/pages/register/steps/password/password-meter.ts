import { charactersValid } from '@shared/utils/passwords';

/** What stands below a field: a bar in one of three strengths, and a label. */
export interface Meter {
  label: 'INVALID' | 'WEAK' | 'FAIR' | 'STRONG' | 'SAME' | 'DIFFERENT';
  /** None for a character that no password may have. */
  bar?: 'bad' | 'fair' | 'good';
}

export interface PasswordState {
  password?: Meter;
  confirmation?: Meter;
  /** The password is complete enough to be typed again. */
  isConfirmable: boolean;
  /** Both are typed, good and the same. */
  isAccepted: boolean;
}

/** What every password has; its letters and digits are the English ones. */
const RULES = [/.{8}/, /\d/, /[A-Z]/, /[a-z]/, /[^A-Za-z0-9]/];

/** A password of this length is a strong one. */
const STRONG = 11;

/** Judges a new password and its repetition. */
export function judge(password: string, confirmation: string): PasswordState {
  const isConfirmable = RULES.every((rule) => rule.test(password));
  const isForbidden = [...password.replace(/[A-Za-z0-9]/g, '')].some(
    (character) => !charactersValid.includes(character),
  );
  const state: PasswordState = { isConfirmable, isAccepted: false };
  if (!password) return state;
  if (isForbidden) return { ...state, password: { label: 'INVALID' } };
  if (!isConfirmable) return { ...state, password: { label: 'WEAK', bar: 'bad' } };
  const isStrong = password.length >= STRONG;
  const isAccepted = confirmation === password;
  return {
    isConfirmable,
    isAccepted,
    password: isStrong ? { label: 'STRONG', bar: 'good' } : { label: 'FAIR', bar: 'fair' },
    confirmation: confirmation
      ? isAccepted
        ? { label: 'SAME', bar: 'good' }
        : { label: 'DIFFERENT', bar: 'bad' }
      : undefined,
  };
}
