import { expect, test } from './fixtures.ts';

test('the bank can announce maintenance, and the client can close the notice', async ({ app, bank, page }) => {
  const text = 'El domingo no habrá servicio entre las 2 y las 4.';
  bank.program('/api-disclaimers/get-disclaimer', {
    body: { disclaimerList: [{ partitionKey: 'Mantenimiento', sortKey: 'Externo', text }] },
  });
  await app.open();
  await expect(page.getByText(text)).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.getByText(text)).toHaveCount(0);
});

test('after a reset mail the password can be reset again an hour later', async ({ app, page }) => {
  await page.clock.install();
  await app.open();
  await page.clock.runFor(2000);
  await expect(app.continue()).toBeVisible();
  // The app makes its store; whoever opened it before would find it empty.
  const stores = () => page.evaluate(async () => (await indexedDB.databases()).map(({ name }) => name));
  await expect.poll(stores).toContain('__qor');
  // The mail went out 50 minutes ago.
  await page.evaluate(
    () =>
      new Promise((done, reject) => {
        const opening = indexedDB.open('__qor');
        opening.onerror = reject;
        opening.onsuccess = () => {
          const entries = opening.result.transaction('_ionickv', 'readwrite').objectStore('_ionickv');
          entries.put(Date.now() - 50 * 60_000, 'LastTimeChangePassword').onsuccess = done;
        };
      }),
  );
  await page.reload();
  await page.clock.runFor(2000);
  await page.getByRole('button', { name: 'Olvidé mi contraseña' }).click();
  await expect(app.dialog()).toContainText(/restablecer su contraseña en\s+09:5\d/);
  await app.expectAccessible();
  await page.clock.runFor(10 * 60_000);
  await expect(app.dialog()).toHaveCount(0);
  await page.getByRole('button', { name: 'Olvidé mi contraseña' }).click();
  await expect(page).toHaveURL(/\/auth\/change-password/);
});

test.describe('when the app does not start', () => {
  test.use({ expectedFaults: /Failed to fetch dynamically imported module|^ERROR [\w$]+$|^SyntaxError|SecurityError/ });

  for (const [fault, pattern, body] of [
    ['a first page that did not come', /\/main-.*\.js$/, undefined],
    ['a language file that did not come', /\/es\.json$/, undefined],
    ['code that the browser does not know', /\/main-.*\.js$/, 'class Later { static new ]'],
  ] as const) {
    test(`${fault} is told, and can be asked for again`, async ({ app, page }) => {
      await page.route(pattern, (route) =>
        body ? route.fulfill({ contentType: 'text/javascript', body }) : route.abort(),
      );
      await app.open();
      await expect(page.getByText('La aplicación no pudo abrirse')).toBeVisible();
      await app.expectAccessible();
      await page.unrouteAll();
      await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
      await expect(app.continue()).toBeVisible();
    });
  }

  test('a browser that blocks the storage is told to allow it', async ({ app, page }) => {
    await page.addInitScript(() =>
      Object.defineProperty(window, 'sessionStorage', {
        get: () => {
          throw new DOMException('Access is denied for this document.', 'SecurityError');
        },
      }),
    );
    await app.open();
    await expect(page.getByRole('alert')).toHaveText(
      /^\s*Para usar la aplicación, permita que su navegador almacene datos de este sitio\.\s*Intentar de nuevo\s*$/,
      { useInnerText: true },
    );
    await app.expectAccessible();
  });
});

test.describe('with the offline worker', () => {
  test.use({ serviceWorkers: 'allow' });

  test('the app opens without a connection, keeps no answer of the bank, and says what is missing', async ({
    app,
    context,
    page,
  }) => {
    await app.open();
    await page.evaluate(() => navigator.serviceWorker.ready);
    const kept = () =>
      page.evaluate(async () => {
        const stores = await Promise.all((await caches.keys()).map((name) => caches.open(name)));
        return (await Promise.all(stores.map((store) => store.keys()))).flat().map(({ url }) => new URL(url).pathname);
      });
    await expect.poll(kept).toContain('/assets/img/auth/auth-ic-info.svg');
    await page.reload();
    await app.fill('1020304051');
    await app.continue().click();
    await app.passTour();
    expect((await kept()).filter((path) => /^\/(app|idp|captcha|gateway)\//.test(path))).toEqual([]);

    await context.setOffline(true);
    await app.tab('Account').click();
    await app.tab('Portfolio').click();
    await expect(page.getByText('Contenido no disponible')).toBeVisible();
    await app.open('/auth/login/document');
    await expect(app.continue()).toBeVisible();
  });
});
