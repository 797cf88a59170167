import { expect, test } from './fixtures.ts';

const PAGES = [
  '/consolidated/position/summary',
  '/consolidated/fic',
  '/consolidated/voluntary',
  '/consolidated/fixed',
  '/consolidated/liquidity',
  '/movements/fic',
  '/movements/FPV',
  '/movements/fixed',
  '/movements/operations',
  '/account',
  '/documents/extracts',
  '/transactions/page',
  '/transactions/fic-retiros',
  '/transactions/fic-transfers',
];

test('with text at twice its size, the longest names and amounts stay whole and on the screen @desktop', async ({
  app,
  page,
}) => {
  await app.logIn('900123456', { type: 'NIT' });
  await app.passTour();
  await page.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => (document.documentElement.style.fontSize = '200%'));
  });
  const { width, height } = page.viewportSize()!;
  // A desktop's window can be as narrow as a tablet.
  const widths = width < 768 ? [width] : [width, 1100, 768];
  for (const path of PAGES) {
    await app.open(path);
    await expect(page.locator('.money-row, .facts, .menu, .card, .field').first()).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    for (const width of widths) {
      await page.setViewportSize({ width, height });
      const faults = await page.locator('#main').evaluate((main) => {
        const names = [...main.querySelectorAll<HTMLElement>('h1, h2, strong, .money-row__name, .figure__value')];
        const boxes = [main, ...main.querySelectorAll<HTMLElement>('.column, .list, .card, .facts, .money-row')];
        return names
          .filter((name) => {
            const { left, right, height } = name.getBoundingClientRect();
            const lines = height / parseFloat(getComputedStyle(name).fontSize);
            return left < 0 || right > main.clientWidth || lines > 9;
          })
          .concat(boxes.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth + 1))
          .map((box) => box.textContent);
      });
      expect(faults, `${path} at ${width} px`).toEqual([]);
    }
  }
});

test('on a low screen nothing covers the field in which one types, and the sums are there', async ({ app, page }) => {
  await app.signIn('1020304069');
  await app.tab('Transactions').click();
  await page.locator('#transactionFVP_slide_Recompositions').click();
  await page.locator('app-account-fpv').getByRole('button').click();
  const fields = page.locator('app-alternative-fpv-recomp input');
  await expect(fields.first()).toBeVisible();
  for (const [width, height] of [
    [390, 480],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    for (const field of await fields.all()) {
      await field.focus();
      // The tool would scroll by itself: what lies over the field now?
      await expect
        .poll(() =>
          field.evaluate((input) => {
            const { x, y, width, height } = input.getBoundingClientRect();
            return document.elementFromPoint(x + width / 2, y + height - 2) === input;
          }),
        )
        .toBe(true);
    }
    await expect(page.getByText('Pendiente por recomponer')).toBeVisible();
  }
});
