/** What the restriction dialog shows: language keys, and whether it is about the kind of document. */
export interface LoginRestriction {
  title: string;
  subtitle: string;
  isRestrictionBiometric: boolean;
}

/** The restriction that a refusal stands for, if it is one. */
export function restrictionOf(
  code: string | undefined,
  texts = 'auth.general.MODAL.ERROR.LOGIN',
): LoginRestriction | undefined {
  if (code === 'QOR00052')
    return { title: `${texts}.title`, subtitle: `${texts}.subtitle`, isRestrictionBiometric: false };
  if (code !== 'QOR00084') return undefined;
  return { title: 'auth.general.MODAL.ERROR.BIOMETRIC.restriction.text', subtitle: '', isRestrictionBiometric: true };
}
