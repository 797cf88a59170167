import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

const ORDER = '/api-transactions-commissioner/inscriptionV2';
const DONE = 'Cuenta inscrita con éxito';
const FAILED = 'Esta inscripción no pudo ser procesada';

test.afterEach(({ bank }) => expect(bank.bank.faults()).toEqual([]));

const field = (page: Page, name: string) => page.locator(`#registration_${name} input`);
const button = (page: Page, name: string) => page.locator(`#registration_button_${name}`);

async function typeAccount(page: Page, number: string): Promise<void> {
  await field(page, 'accountNumber').pressSequentially(number);
  await field(page, 'confirmAccountNumber').pressSequentially(number);
  await button(page, 'Next').click();
}

test('clients register an account of their own, once @desktop', async ({ app, bank, page }) => {
  await app.signIn('1020304067');
  await app.open('/transactions/fic-retiros/confirm-origin');
  await expect(page).toHaveURL(/fic-retiros\/holder$/);
  await expect(field(page, 'document')).toHaveValue('1020304067');
  await expect(field(page, 'accountHolder')).not.toHaveValue('');
  await field(page, 'confirmDocument').pressSequentially('10203040');
  await expect(page.getByText('El número de documento no coincide.')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await field(page, 'confirmDocument').pressSequentially('67');
  await app.expectAccessible();
  await button(page, 'Next').click();

  await expect(field(page, 'accountNumber')).toBeVisible();
  await app.expectAccessible();
  await typeAccount(page, '0088ab12');
  await expect(page.getByText('0088AB12')).toBeVisible();
  await app.expectAccessible();
  await button(page, 'Edit').click();
  await expect(field(page, 'confirmDocument')).toHaveValue('1020304067');
  await button(page, 'Next').click();
  await expect(field(page, 'accountNumber')).toHaveValue('0088AB12');
  await button(page, 'Next').click();
  await button(page, 'Confirm').dblclick();
  await expect(page.getByRole('heading', { name: DONE })).toBeVisible();
  expect(bank.requests(ORDER).map(({ body }) => body)).toEqual([
    expect.objectContaining({ bank: '10', holder: true, recurrent: true }),
  ]);
  await app.expectAccessible();
  await button(page, 'Accounts').click();
  await expect(page).toHaveURL(/fic-retiros\/funds$/);
});

test('an account of somebody else is registered for the pension fund, but not twice', async ({ app, page }) => {
  await app.signIn('1020304067');
  for (const outcome of [DONE, FAILED]) {
    await app.open('/transactions/fpv-retiros/holder');
    await expect(field(page, 'document')).toHaveValue('1020304067');
    await app.pick('#registration_holderType', 'Cuenta de un tercero');
    await expect(field(page, 'document')).toHaveValue('');
    await app.pick('#registration_documentsType', 'NIT');
    await field(page, 'accountHolder').pressSequentially('Transportes');
    await field(page, 'document').pressSequentially('900123456');
    await field(page, 'confirmDocument').pressSequentially('900123456');
    await button(page, 'Next').click();
    await app.pick('#registration_banks', 'Banco del Norte');
    await app.pick('#registration_accountsType', 'Corriente');
    await typeAccount(page, '77001122');
    await expect(page.getByText('Banco Del Norte', { exact: true })).toBeVisible();
    await button(page, 'Confirm').click();
    await expect(page.getByRole('heading', { name: outcome })).toBeVisible();
  }
});
