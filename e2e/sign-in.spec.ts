import { CODE, expect, test } from './fixtures.ts';

test('the shortest road: document, password, position @desktop', async ({ app, page }) => {
  await app.open();
  await expect(app.continue()).toBeDisabled();
  await app.expectAccessible();
  await app.fill('1020304051');
  await app.continue().click();
  await app.passTour();
  await app.expectAccessible();
  await page.reload();
  await app.expectPosition();
});

test('a code by text message; a remembered device needs none @desktop', async ({ app, bank, page }) => {
  await app.logIn('1020304050');
  await expect(page.getByText('4321')).toBeVisible();
  await app.expectAccessible();
  await page.locator('#auth-save-device').click();
  await page.locator('#codeInput').fill('000000');
  await page.locator('#auth-two-factor-btn').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The refused code is selected: the keyboard alone mends it.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await expect(page.locator('#codeInput')).toBeFocused();
  await expect.poll(() => page.evaluate(() => getSelection()?.toString())).toBe('000000');
  await page.keyboard.type('123456');
  // The tool is quicker than the screen.
  await expect(page.locator('#auth-two-factor-btn')).toBeEnabled();
  await page.keyboard.press('Enter');
  await app.passTour();

  await app.logOut();
  await app.fill('1020304050');
  await app.continue().click();
  await app.expectPosition();
  expect(bank.requests('idp ConfirmDevice')).toHaveLength(1);
});

for (const [name, document, path] of [
  ['by text message', '1020304054', 'sms'],
  ['time-based', '1020304055', 'totp'],
]) {
  test(`the bank's own code, ${name}`, async ({ app, bank, page }) => {
    await app.logIn(document!);
    await page.locator('#codeInput').fill('111111');
    const failure = page.getByText('Ocurrió un error, por favor inténtelo de nuevo.');
    if (path === 'sms') {
      // An answer without a challenge is no new code.
      bank.program('/api-mobile-auth/sign-in', { body: {} });
      await page.locator('#auth-resend').click();
      await expect(failure).toBeVisible();
      await page.locator('#auth-resend').click();
      await expect(failure).toHaveCount(0);
      await expect(page.locator('#codeInput')).toHaveValue('');
      await expect(page.locator('#auth-two-factor-btn')).toBeDisabled();
      expect(bank.requests('/api-mobile-auth/sign-in')).toHaveLength(3);
    }
    // What stands before the bank may answer in its place: that says nothing of the code.
    const notice = { contentType: 'text/html', body: '<html>Request rejected</html>' };
    await page.route(`**/sign-in/${path}`, (route) => route.fulfill(notice), { times: 1 });
    await app.sendCode('123456');
    await expect(failure).toBeVisible();
    await app.sendCode('123456');
    await app.passTour();
    const [request] = bank.requests(`/api-mobile-auth/sign-in/${path}`);
    expect(request!.body).toMatchObject({ mfa_code: '123456', saveDevice: false });
  });
}

for (const { name, document } of [
  { name: "the provider's text message", document: '1020304050' },
  { name: "the provider's authenticator", document: '1020304053' },
  { name: "the bank's text message", document: '1020304054' },
  { name: "the bank's authenticator", document: '1020304055' },
]) {
  test(`a code that comes after its challenge has expired is a wrong one: ${name}`, async ({ app, bank, page }) => {
    await app.logIn(document);
    await expect(page).toHaveURL(/two-factor/);
    bank.today = new Date(Date.now() + 4 * 60_000);
    await app.sendCode(CODE);
    await expect(page.getByText('Código de autenticación errado, por favor intente de nuevo.')).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    if (name.includes('message')) await page.locator('#auth-resend').click();
    else await page.locator('#codeInput').fill('');
    await app.sendCode(CODE);
    await app.passTour();
  });
}

test('a provider that fails beside the log-in itself keeps nobody out, and lets nobody in', async ({
  app,
  bank,
  page,
}) => {
  // An answer that says nothing leaves the log-in to the bank, as a refusal does.
  bank.program('idp InitiateAuth', { body: {} });
  await app.signIn('1020304051');
  await app.logOut();

  // Asked for a new code, it wants none any more. A wrong one stays wrong.
  await app.fill('1020304050');
  await app.continue().click();
  await expect(page).toHaveURL(/two-factor/);
  const token = bank.bank.openSession('C1020304050');
  const session = { IdToken: token, AccessToken: token, RefreshToken: token };
  bank.program('idp RespondToAuthChallenge', { body: { AuthenticationResult: session } });
  await page.locator('#auth-resend').click();
  await expect(page.getByText('Ocurrió un error, por favor inténtelo de nuevo.')).toBeVisible();
  await app.sendCode('111111');
  await expect(page.getByText('Código de autenticación errado, por favor intente de nuevo.')).toBeVisible();

  // The code is accepted, only the device can't be made known.
  bank.program('idp ConfirmDevice', { status: 503 });
  await app.sendCode(CODE, { remember: true });
  await app.expectPosition();
});

test('who has typed another document finds back from the code @desktop', async ({ app, page }) => {
  await app.logIn('1020304050');
  await page.locator('#auth-go-back').click();
  await expect(page).toHaveURL(/\/auth\/login\/document$/);
  await app.fill('1020304054');
  await app.continue().click();
  await app.sendCode(CODE);
  await app.passTour();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a log-in that fails behind the code starts again from the front, and a client who left is left alone', async ({
  app,
  bank,
  page,
}) => {
  await app.logIn('1020304050');
  bank.program('/api-mobile-user-data/get-user-data', { status: 400, body: { message: 'QOR00001' } });
  await app.sendCode('123456', { remember: true });
  await expect(page).toHaveURL(/\/auth\/login\/document$/);
  await expect(page.getByText('Ocurrió un error, por favor inténtelo de nuevo.')).toBeVisible();
  await expect.poll(() => bank.requests('/api-mobile-user-data/close-session').length).toBe(1);

  // The device is remembered by now: no code. The client goes away while the bank thinks.
  await app.fill('1020304050');
  bank.program('/api-mobile-user-data/get-user-data', { delay: 2000 });
  await app.continue().click();
  await expect.poll(() => bank.requests('/api-mobile-user-data/get-user-data').length).toBe(2);
  await page.goBack();
  await page.goForward();
  await page.waitForTimeout(3000);
  await expect(page).toHaveURL(/\/auth\/login/);
  await app.fill('1020304050');
  await app.continue().click();
  await app.passTour();
});

test('a list that is late doesn’t come over what the client types by then', async ({ app, bank, page }) => {
  let answer = () => {};
  const late = { until: new Promise<void>((resolve) => (answer = resolve)) };
  bank.program('/api-digital-catalog/get-documents', late, late);
  await app.open();
  await page.locator('#auth-login-select-document-box').click();
  await page.getByRole('heading').first().click();
  await app.field('password').click();
  await page.keyboard.type('Clave');
  answer();
  await page.waitForTimeout(500);
  await page.keyboard.type('2026*');
  await expect(app.field('password')).toHaveValue('Clave2026*');
});
