import { isFullScreen } from './tab-bar';

it.each([
  ['/auth/login/document', true],
  ['/transactions/fic-retiros/bank?step=2', true],
  ['/transactions/page', false],
  ['/consolidated/position/summary', false],
  ['/movements/fic', false],
])('%s has the whole screen: %s', (url, expected) => expect(isFullScreen(url)).toBe(expected));
