import { isFullScreen, namesOf } from './pages';
import { Trail } from './trail';

it.each([
  ['/auth/login/document', true],
  ['/transactions/fic-retiros/bank?step=2', true],
  ['/transactions/page', false],
  ['/consolidated/position/summary', false],
  ['/movements/fic', false],
])('%s has the whole screen: %s', (url, expected) => expect(isFullScreen(url)).toBe(expected));

it('a page is called by what it is about and where it stands, whatever it shows', () => {
  const names = ['/movements/fixed?fund=1', '/account', '/transactions/fpv-retiros/detail', '/auth/register/password'];
  expect(names.map(namesOf)).toEqual([
    ['fixedincome.config.labels.TITLE', 'menu.tabs.MOVEMENTS'],
    ['menu.tabs.ACCOUNT'],
    ['transactions.cards.RETIROS_FVP.TITLE', 'menu.markets.FPV'],
    ['auth.REGISTER.step1.title'],
  ]);
});

it('a page opens at the top, and on the way back to it at the place where it was left', () => {
  const trail = new Trail();
  const steps: [url: string, left: number, opens: number, isAtStart: boolean][] = [
    ['/auth/login/document', 0, 0, true],
    ['/auth/login/two-factor', 40, 0, false],
    ['/consolidated', 30, 0, true],
    ['/consolidated/fic', 600, 0, false],
    ['/consolidated/fic/charge', 90, 0, false],
    ['/consolidated/fic', 10, 90, false],
    ['/consolidated', 50, 600, true],
    ['/movements/fic', 700, 0, false],
    ['/account', 20, 0, false],
    ['/consolidated', 5, 0, true],
  ];
  for (const [url, left, opens, isAtStart] of steps)
    expect([url, trail.open(url, left), trail.isAtStart]).toEqual([url, opens, isAtStart]);

  trail.open('/transactions/fic-retiros/confirm', 0);
  trail.open('/transactions/fic-retiros/result', 300, true);
  expect(trail.open('/transactions/fic-retiros/confirm', 0)).toBe(0);
});
