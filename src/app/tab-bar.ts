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

/** Whether a page has the whole screen, without the tab bar: the sign-in pages and the transaction flows. */
export function isFullScreen(url: string): boolean {
  const [, section, page] = url.split(/[/?#]/);
  return section === 'auth' || FLOWS.includes(page);
}
