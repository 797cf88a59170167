/** The transaction flows, which have the screen for themselves. */
const FLOWS = [
  'fpv-recomposition',
  'fpv-aporte',
  'fpv-retiros',
  'fic-transfers',
  'fic-opening',
  'fic-additions',
  'fic-retiros',
  'fic-cancel',
];

const segments = (url: string) => url.split(/[/?#]/).slice(1);

/** Whether a page belongs to the sign-in, where nobody is signed in yet. */
export function isSignIn(url: string): boolean {
  return segments(url)[0] === 'auth';
}

/** Whether a page has the whole screen, without the tab bar: the sign-in pages and the transaction flows. */
export function isFullScreen(url: string): boolean {
  return isSignIn(url) || FLOWS.includes(segments(url)[1]);
}
