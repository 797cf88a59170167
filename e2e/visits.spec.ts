import { CODE, expect, test } from './fixtures.ts';

const CLOSE = '/api-mobile-user-data/close-session';

test('what earlier clients left under way reaches nobody: not the next client, and no session stays open', async ({
  app,
  bank,
  page,
}) => {
  let answerAll = () => {};
  const until = new Promise<void>((resolve) => (answerAll = resolve));
  await app.open();
  await page.getByRole('button', { name: 'Registrarme' }).click();
  await expect(page).toHaveURL(/\/auth\/register/);
  await page.goBack();

  // A browser waits for six answers of one address at most: the sixth is for the client who stays.
  const left = [
    { document: '1020304054', path: '/api-mobile-auth/validate-user-status' },
    { document: '1020304050', path: 'idp RespondToAuthChallenge' },
    { document: '1020304051', path: '/api-mobile-auth/sign-in' },
    { document: '1020304061', path: '/api-mobile-user-data/get-user-data' },
  ];
  for (const { document, path } of left) {
    const before = bank.requests(path).length;
    bank.program(path, { until });
    await app.fill(document);
    await app.continue().click();
    await expect.poll(() => bank.requests(path).length).toBe(before + 1);
    await page.goForward();
    await expect(page).toHaveURL(/\/auth\/register/);
    await page.goBack();
  }
  bank.program('/api-mobile-auth/sign-in/sms', { until });
  await app.fill('1020304054');
  await app.continue().click();
  await app.sendCode(CODE);
  await expect.poll(() => bank.requests('/api-mobile-auth/sign-in/sms').length).toBe(1);
  await page.goBack();

  await app.fill('1020304052');
  await app.continue().click();
  await app.passTour();
  const account = page.getByText('Cuenta: 2001');
  await expect(account).toBeVisible();
  answerAll();
  // The sessions that the bank had opened for the others are closed, each with its own token.
  await expect.poll(() => [...new Set(bank.bank.tokens.values())]).toEqual(['C1020304052']);
  await page.waitForTimeout(500);
  await app.expectPosition();
  await expect(account).toBeVisible();
  await expect(app.dialog()).toHaveCount(0);
  await page.reload();
  await expect(account).toBeVisible();
});

test('a log-in that fails at its end leaves the next client nothing', async ({ app, bank, page }) => {
  bank.program('/api-mobile-user-data/get-user-data', { status: 400, delay: 500 });
  await app.open();
  await app.fill('1020304051');
  await app.continue().click();
  await expect.poll(() => bank.requests('/api-mobile-user-data/get-user-data').length).toBe(1);
  await expect(app.continue()).toBeEnabled();
  await app.fill('1020304052');
  await app.continue().click();
  await app.passTour();
  await expect(page.getByText('Cuenta: 2001')).toBeVisible();
  await expect(page.getByText('Cuenta: 4051')).toHaveCount(0);
});

test('a client who leaves while the position loads takes it along', async ({ app, bank, page }) => {
  const position = '/api-customer-position/consolidated/v4.0';
  bank.program(position, { hang: true });
  await app.logIn('1020304051');
  await expect.poll(() => bank.requests(position).length).toBe(1);
  await page.goto(`${bank.url}/auth/login/document`);
  await app.fill('1020304052');
  await app.continue().click();
  await app.passTour();
  await expect(page.getByText('Cuenta: 2001')).toBeVisible();
  expect(bank.requests(CLOSE)).toHaveLength(1);
});

test('behind the position lies no page of the sign-in, and a device that was not to be kept leaves nothing', async ({
  app,
  bank,
  page,
}) => {
  await app.logIn('1020304050');
  await app.sendCode(CODE);
  await app.passTour();
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain('1020304050');

  // Forward lies the page of the code, which nobody awaits any more.
  await page.goForward();
  await app.expectPosition();
  await page.goBack();
  await app.expectPosition();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
  await page.goForward();
  await app.expectPosition();
  expect(bank.requests(CLOSE)).toHaveLength(0);
});

test('"forward" leads nobody past open terms', async ({ app, bank, page }) => {
  await app.logIn('1020304050');
  await expect(page).toHaveURL(/two-factor/);
  await page.goBack();
  await app.fill('1020304057');
  await app.continue().click();
  const terms = page.locator('#auth-login-check-terms-box');
  await expect(terms).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL(/\/auth\/login\/document$/);
  await terms.click();
  await app.continue().click();
  await app.sendCode(CODE);
  await app.passTour();
  await expect(page.getByText('Cuenta: 4057')).toBeVisible();
  expect(bank.requests('/api-mobile-auth/validate-save-terms')).toHaveLength(3);
});

test('an identity provider that fails says nothing about the code', async ({ app, bank, page }) => {
  await app.logIn('1020304050');
  await expect(page).toHaveURL(/two-factor/);
  bank.program('idp RespondToAuthChallenge', { status: 500 });
  await app.sendCode(CODE);
  await expect(page.getByText('Ocurrió un error, por favor inténtelo de nuevo.')).toBeVisible();
  await app.sendCode(CODE);
  await app.passTour();
});

test('a log-in that was left while the bank was silent does not go on in the next one', async ({ app, bank, page }) => {
  const STATUS = '/api-customer-internal/validate-customer-mobile';
  await page.clock.install();
  bank.program(STATUS, { hang: true });
  await app.logIn('1020304050');
  await app.sendCode(CODE);
  await expect.poll(() => bank.requests(STATUS).length).toBe(1);
  await page.goBack();
  await app.fill('1020304051');
  await page.clock.runFor(6000);
  await expect(app.field('document')).toHaveValue('1020304051');
  expect(await page.evaluate(() => Object.keys(sessionStorage))).toEqual(['lastSignOfLife']);
  await app.continue().click();
  await app.passTour();
  await expect(page.getByText('Luis Fernando Rojas').first()).toBeVisible();
});
