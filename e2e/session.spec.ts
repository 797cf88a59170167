import { App, expect, test } from './fixtures.ts';

const CLOSE = '/api-mobile-user-data/close-session';

test('a session left open is closed at the next start, with its own token', async ({ app, bank, page }) => {
  await app.logIn('1020304051');
  await app.passTour();
  await page.goto(`${bank.url}/auth/login/document`);
  await expect.poll(() => bank.requests(CLOSE).length).toBe(1);
  const [position] = bank.requests('/api-customer-position/consolidated/v4.0');
  expect(bank.requests(CLOSE)[0]!.headers['authorization']).toBe(position!.headers['authorization']);
  await page.goto(`${bank.url}/consolidated`);
  await expect(page).toHaveURL(/\/auth\/login/);
});

test('"Salir" gets the client out also when the bank is silent', async ({ app, bank, page }) => {
  await app.logIn('1020304051');
  await app.passTour();
  bank.program(CLOSE, { hang: true });
  await page.getByRole('button', { name: 'Salir' }).click();
  await page.locator('#logout-botonera__cancel').click();
  await expect(app.dialog()).toHaveCount(0);
  await app.expectPosition();
  await app.logOut();
  await page.goto(`${bank.url}/account`);
  await expect(page).toHaveURL(/\/auth\/login/);
});

test('a token that the bank no longer accepts ends the session', async ({ app, bank, page }) => {
  await app.logIn('1020304051');
  await app.passTour();
  // An address that can't be read leads to the position, like an unknown one, and ends nothing.
  for (const address of ['/(x:y)', '/a(b']) {
    await page.goto(bank.url + address);
    await app.expectPosition();
  }
  bank.bank.tokens.clear();
  await page.goto(`${bank.url}/transactions`);
  await expect(page.getByText('La sesión ha expirado')).toBeVisible();
  await expect(app.dialog()).toHaveCount(1);
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Iniciar sesión' }).click();
  await expect(page).toHaveURL(/\/auth\/login/);
});

test('a client who leaves the app alone is signed out, in every session of a run', async ({ app, bank, page }) => {
  await page.clock.install();
  await app.open();
  for (const session of [1, 2]) {
    await page.clock.runFor(3000);
    await app.fill('1020304051');
    await app.continue().click();
    if (session === 1) {
      await page.clock.runFor(3000);
      await app.passTour();
    }
    await page.clock.runFor(3000);
    await app.expectPosition();
    await page.clock.runFor(620_000);
    await app.expectPosition();
    await page.mouse.move(50, 50);
    await page.clock.runFor(600_000);
    await app.expectPosition();
    await page.clock.runFor(32_000);
    await expect.poll(() => bank.requests(CLOSE).length).toBe(session);
    await page.clock.runFor(6000);
    await expect(page).toHaveURL(/\/auth\/login/);
  }
});

test('two tabs are two clients', async ({ app, bank, context, page }) => {
  await app.logIn('1020304051');
  await app.passTour();
  const other = new App(await context.newPage(), bank);
  await other.logIn('1020304054');
  await other.sendCode('123456');
  await other.expectPosition();
  await expect(other.page.getByText('Cuenta: 4054')).toBeVisible();

  await app.tab('Account').click();
  await app.tab('Portfolio').click();
  await expect(page.getByText('Cuenta: 4051')).toBeVisible();
  await expect(page.locator('app-list-summary')).toHaveCount(2);
});

test('a tab that is opened again after hours belongs to nobody', async ({ app, bank, page }) => {
  await page.clock.install();
  await app.logIn('1020304051');
  await app.passTour();
  const positions = () => bank.requests('/api-customer-position/consolidated/v4.0').length;
  const before = positions();
  await page.goto('about:blank');
  await page.clock.setSystemTime(Date.now() + 3 * 3600_000);
  await app.open('/consolidated');
  await expect(page).toHaveURL(/\/auth\/login/);
  await expect.poll(() => bank.requests(CLOSE).length).toBe(1);
  expect(positions()).toBe(before);
});

test('the browser’s way back shows nobody the page of a client who has left', async ({ app, page }) => {
  await app.logIn('1020304051');
  await app.passTour();
  // The client has signed out on a later page of the tab, and the browser brings this one back as it was.
  await page.evaluate(() => {
    sessionStorage.clear();
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await expect(page).toHaveURL(/\/auth\/login/);
  await expect(page.getByText('Cuenta: 4051')).toHaveCount(0);
});
