/** Language keys of what the restriction dialog says. */
export interface RestrictionTexts {
  title: string;
  subtitle: string;
}

/** What the restriction dialog shows, and whether it is about the kind of document. */
export interface LoginRestriction extends RestrictionTexts {
  isRestrictionBiometric: boolean;
}

const NO_LOGIN: RestrictionTexts = {
  title: 'auth.general.MODAL.ERROR.LOGIN.title',
  subtitle: 'auth.general.MODAL.ERROR.LOGIN.subtitle',
};

/** The restriction that a refusal stands for, if it is one. */
export function restrictionOf(code: string | undefined, texts = NO_LOGIN): LoginRestriction | undefined {
  if (code === 'QOR00052') return { ...texts, isRestrictionBiometric: false };
  if (code !== 'QOR00084') return undefined;
  return { title: 'auth.general.MODAL.ERROR.BIOMETRIC.restriction.text', subtitle: '', isRestrictionBiometric: true };
}
