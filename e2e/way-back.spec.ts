import { expect, test } from './fixtures.ts';

test.describe('on Android', () => {
  test.use({ phone: { platform: 'android', biometry: 'denied' } });

  test('the back key closes a sheet, goes a page back, and leaves the app at its first page', async ({ app, page }) => {
    const pressBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    const hasLeft = () => page.evaluate(() => localStorage.getItem('left'));
    await app.logIn('1020304050');
    await app.sendCode('123456');
    await app.passTour();
    await app.tab('Account').click();
    await expect(page).toHaveURL(/\/account/);

    await app.tab('Movements').click();
    await expect(app.dialog()).toBeVisible();
    await pressBack();
    await expect(app.dialog()).toHaveCount(0);
    await expect(page).toHaveURL(/\/account/);

    await pressBack();
    await app.expectPosition();
    await page.getByRole('button', { name: 'Salir' }).click();
    await expect(app.dialog()).toBeVisible();
    await pressBack();
    await app.dialog().getByRole('button', { name: 'Cancelar' }).click();
    await expect(app.dialog()).toHaveCount(0);
    expect(await hasLeft()).toBeNull();
    await pressBack();
    await expect.poll(hasLeft).toBe('yes');
  });
});
