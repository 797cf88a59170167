import { expect, test } from './fixtures.ts';

const PAGES = [
  '/consolidated/position/summary',
  '/consolidated/fic',
  '/consolidated/voluntary',
  '/consolidated/fixed',
  '/movements/fic',
  '/movements/fixed',
  '/account',
  '/transactions/page',
  '/transactions/fic-retiros',
];

test('with text at twice its size, the longest names and amounts stay on the screen', async ({ app, page }) => {
  await app.logIn('900123456', { type: 'NIT' });
  await app.passTour();
  await page.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => (document.documentElement.style.fontSize = '200%'));
  });
  for (const path of PAGES) {
    await app.open(path);
    await expect(page.locator('.money-row, .facts, .menu, .card').first()).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    const excess = await page.locator('#main').evaluate((main) => main.scrollWidth - main.clientWidth);
    expect(excess, path).toBe(0);
  }
});
