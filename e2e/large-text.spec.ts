import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';
import { type } from './keyboard.ts';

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

/** As after a choice in the phone's or the browser's settings. */
const doubleText = (page: Page) =>
  page.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => (document.documentElement.style.fontSize = '200%'));
  });

/** Words that are broken in the middle, and boxes that something sticks out of. */
const faults = (part: Locator) =>
  part.evaluate((root) => {
    const boxes = [root, ...root.querySelectorAll('.column, .list, .card, .facts, .money-row')];
    const found = boxes
      .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth + 1)
      .map(({ textContent }) => textContent);
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    const range = document.createRange();
    while (texts.nextNode()) {
      const text = texts.currentNode as Text;
      for (const { 0: word, index } of text.data.matchAll(/[^\s/-]+/g)) {
        range.setStart(text, index);
        range.setEnd(text, index + word.length);
        if (new Set(Array.from(range.getClientRects(), ({ top }) => top)).size > 1) found.push(word);
      }
    }
    return found;
  });

test('with text at twice its size, the longest names and amounts stay whole and on the screen @desktop', async ({
  app,
  page,
}) => {
  await app.logIn('900123456', { type: 'NIT' });
  await app.passTour();
  await doubleText(page);
  const { width, height } = page.viewportSize()!;
  // A desktop's window can be as narrow as a tablet.
  const widths = width < 768 ? [width, 320] : [width, 1100, 768];
  for (const path of PAGES) {
    await app.open(path);
    await expect(page.locator('.money-row, .facts, .menu, .card, .field').first()).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    for (const width of widths) {
      await page.setViewportSize({ width, height });
      expect.soft(await faults(page.locator('#main')), `${path} at ${width} px`).toEqual([]);
    }
  }
});

test('with text at twice its size, dialogs say all that they have to say, and can be left', async ({ app, page }) => {
  await doubleText(page);
  await app.open();
  for (const document of ['1020304063', '1020304065']) {
    await app.fill(document);
    await app.continue().click();
    await expect(app.dialog()).toBeVisible();
    expect.soft(await faults(app.dialog())).toEqual([]);
    await app.dialog().getByRole('button').last().click();
    await expect(app.dialog()).toHaveCount(0);
  }
});

test('above a keyboard nothing covers the field in which one types, and the sums are there', async ({ app, page }) => {
  await app.signIn('1020304069');
  await app.tab('Transactions').click();
  await page.locator('#transactionFVP_slide_Recompositions').click();
  await page.locator('app-account-fpv').getByRole('button').click();
  const fields = page.locator('app-alternative-fpv-recomp input');
  await expect(fields.first()).toBeVisible();
  const whole = page.viewportSize()!;
  for (const [width, height] of [
    [390, 480],
    [844, 390],
    // Here the bar with the sums stays, and grows by what is wrong with them.
    [320, 524],
  ] as const) {
    for (const field of await fields.all()) {
      await page.setViewportSize(whole);
      await field.focus();
      await page.setViewportSize({ width, height });
      await type(field, '99');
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
