/** The language keys of the transaction flows' names. */
const FLOWS: Record<string, string> = {
  'fpv-recomposition': 'transactions.cards.RECOMPOSICIONES.TITLE',
  'fpv-aporte': 'transactions.cards.APORTES.TITLE',
  'fpv-retiros': 'transactions.cards.RETIROS_FVP.TITLE',
  'fic-transfers': 'transactions.cards.TRASLADO.TITLE',
  'fic-opening': 'transactions.cards.APERTURAS.TITLE',
  'fic-additions': 'transactions.cards.ADICIONES.TITLE',
  'fic-retiros': 'transactions.cards.RETIROS.TITLE',
  'fic-cancel': 'transactions.cards.CANCELACIONES.TITLE',
};

/** The language keys of the sections' names. */
const SECTIONS: Record<string, string> = {
  consolidated: 'menu.tabs.PORTFOLIO',
  movements: 'menu.tabs.MOVEMENTS',
  transactions: 'menu.tabs.TRANSACTIONS',
  account: 'menu.tabs.ACCOUNT',
  documents: 'documents.TITLE',
};

/** The language keys of what the pages within the sections are about. */
const SUBJECTS: Record<string, string> = {
  login: 'general.modalExpiredSession.LABEL_REDIRECT_LOGIN_BUTTON',
  register: 'auth.REGISTER.step1.title',
  'change-password': 'auth.CHANGEOFPASSWORD.TITLE',
  'biometric-access': 'general.modalExpiredSession.LABEL_REDIRECT_LOGIN_BUTTON',
  fic: 'fics.config.labels.TITLE',
  'fic-charges': 'fics.config.labels.TITLE',
  FPV: 'fpv.config.labels.TITLE',
  voluntary: 'fpv.config.labels.TITLE',
  'voluntary-alternatives-details': 'fpv.config.labels.TITLE',
  fixed: 'fixedincome.config.labels.TITLE',
  variable: 'variableincome.config.labels.TITLE',
  liquidity: 'liquidityoperation.config.labels.TITLE',
  operations: 'liquidityoperation.config.labels.TITLE',
  portfolio: 'portfolio.config.labels.TITLE',
  derivates: 'derivates.config.labels.TITLE',
  currencies: 'foreignexchange.config.labels.TITLE',
};

const segments = (url: string) => url.split(/[/?#]/).slice(1);

/** Whether a page belongs to the sign-in, where nobody is signed in yet. */
export function isSignIn(url: string): boolean {
  return segments(url)[0] === 'auth';
}

/** Whether a page has the whole screen, without the tab bar: the sign-in pages and the transaction flows. */
export function isFullScreen(url: string): boolean {
  const [section, page = 'page'] = segments(url);
  return isSignIn(url) || (section === 'transactions' && page !== 'page');
}

/**
 * What a page is called in general, by language keys, the narrowest first. Browsers keep titles: no client, fund or figure
 * stands in one.
 */
export function namesOf(url: string): string[] {
  const [section, page] = segments(url);
  if (page in FLOWS) return [FLOWS[page], page.startsWith('fpv') ? 'menu.markets.FPV' : 'menu.markets.FIC'];
  return [SUBJECTS[page], SECTIONS[section]].filter(Boolean);
}
