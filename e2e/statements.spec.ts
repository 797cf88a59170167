import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { App, expect, test } from './fixtures.ts';

const METADATA = '/api-documents/document-metadata';
const ONE = '/api-documents';
const SEVERAL = '/api-documents/v2.0';
const MISSING = 'El documento que intenta generar no se encuentra disponible';

async function open(app: App, page: Page, document: string): Promise<void> {
  await app.signIn(document);
  await app.tab('Account').click();
  await page.getByRole('button', { name: 'Descargar extractos' }).click();
  await expect(page.getByRole('heading', { name: 'Extractos' })).toBeVisible();
}

async function choose(app: App, page: Page, field: RegExp, option: string): Promise<void> {
  await page.getByRole('button', { name: field }).click();
  await app.dialog().getByRole('button', { name: option }).click();
  await expect(app.dialog()).toHaveCount(0);
}

async function closeResult(app: App, text: string): Promise<void> {
  // The notice of the work under way may still be leaving.
  await app.dialog().filter({ hasText: text }).getByRole('button', { name: 'Cerrar' }).click();
  await expect(app.dialog()).toHaveCount(0);
}

test('one statement arrives as a file, several go to the mail @desktop', async ({ app, bank, page }) => {
  bank.today = new Date('2026-03-04T15:00:00Z');
  await open(app, page, '1020304068');
  await expect(page.getByText('Para comenzar seleccione una entidad')).toBeVisible();
  await choose(app, page, /Quién emite/, 'Sociedad Fiduciaria');
  // The only account is chosen already.
  const month = (name: string) => page.getByRole('checkbox', { name });
  await month('Enero 2026').click();
  await month('Febrero 2026').click();
  await app.expectAccessible();
  bank.program(SEVERAL, { delay: 500 });
  const generate = page.getByRole('button', { name: 'Generar documento' });
  await generate.click();
  await expect(app.dialog()).toContainText('Generando documentos');
  await page.keyboard.press('Escape');
  await closeResult(app, 'Los documentos solicitados se le han enviado al correo c*****e@correo.example');
  expect(bank.requests(SEVERAL)[0]!.body).toMatchObject({
    requestSearchDocumentsList: [{ period: '202601' }, { period: '202602' }],
    type: 'FVP',
  });

  await choose(app, page, /Quién emite/, 'Sociedad Comisionista de Bolsa');
  await expect(generate).toHaveCount(0);
  await page.getByRole('radio', { name: 'Anual' }).click();
  const download = page.waitForEvent('download');
  await generate.dblclick();
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^extracto-commissionAgent-\d{13}\.pdf$/);
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF-[^]*cuenta 5003[^]*Periodo 2025/);
  await expect(app.dialog().getByText('2025')).toBeVisible();
  await app.expectAccessible();
  await closeResult(app, 'El siguiente documento fue descargado con éxito');
  expect(bank.requests(ONE)).toHaveLength(1);
});

test('no statement, a refusal and silence end in one card each; what did not load can be asked for again', async ({
  app,
  bank,
  page,
}) => {
  const failure = { status: 400, body: { message: 'QOR00001' } };
  bank.program(METADATA, failure);
  // This client has one issuer: it is chosen already.
  await open(app, page, '1020304051');
  await page.getByRole('radio', { name: 'Mensual' }).click();
  await expect(page.getByText('No es posible cargar los extractos en este momento.')).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByRole('radio', { name: 'Último mes' }).click();

  const generate = page.getByRole('button', { name: 'Generar documento' });
  const notPdf = Buffer.from('Error').toString('base64');
  for (const answer of [{ body: { data: null } }, failure, { body: { data: '<error>' } }, { body: { data: notPdf } }]) {
    bank.program(ONE, answer);
    await generate.click();
    await closeResult(app, MISSING);
  }
  // A failing service has told the client by itself.
  bank.program(ONE, { status: 503 });
  await generate.click();
  await closeResult(app, 'Estamos presentando intermitencia');
  await page.getByRole('button', { name: 'Borrar selección' }).click();
  await page.getByRole('radio', { name: 'Últimos 12 meses' }).click();
  bank.program(SEVERAL, { body: { data: null } });
  await generate.click();
  await closeResult(app, MISSING);
});

for (const platform of ['android', 'ios'] as const) {
  test.describe(`on ${platform}`, () => {
    test.use({ phone: { platform, biometry: 'denied' } });

    test('the statement is kept or shared; what fails is told, a change of mind is not', async ({ app, page }) => {
      await open(app, page, '1020304051');
      await page.getByRole('radio', { name: 'Anual' }).click();
      const generate = page.getByRole('button', { name: 'Generar documento' });
      const kept = (what: string) =>
        page.evaluate((start) => Object.keys(localStorage).filter((name) => name.startsWith(start)), what);

      await page.evaluate(() => localStorage.setItem('refuse', 'file'));
      await generate.click();
      await closeResult(app, 'No pudimos guardar el documento en su teléfono');
      if (platform === 'ios') {
        await page.evaluate(() => localStorage.setItem('refuse', 'share'));
        await generate.click();
        await expect.poll(() => kept('refuse')).toEqual([]);
      }
      await generate.click();
      await closeResult(app, platform === 'ios' ? 'descargado con éxito' : 'en la carpeta Documentos');
      expect(await kept('file ')).toEqual(
        platform === 'ios' ? [] : [expect.stringMatching(/^file DOCUMENTS\/extracto-commissionAgent-\d+\.pdf$/)],
      );
      expect(await kept('shared')).toHaveLength(platform === 'ios' ? 1 : 0);

      // The system may close the store behind the app's back: the app goes on with what it knows.
      await page.evaluate(() => {
        IDBDatabase.prototype.transaction = () => {
          throw new Error('The store is closed.');
        };
      });
      await generate.click();
      await closeResult(app, 'descargado con éxito');
    });
  });
}
