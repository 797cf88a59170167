import { startSandbox, type Sandbox } from '../sandbox/server.ts';
import { expect, test } from './fixtures.ts';

// The fields on a page of their own: see the folder "workbench".
let workbench: Sandbox;
test.beforeAll(async () => (workbench = await startSandbox({ www: 'www-workbench' })));
test.afterAll(() => workbench.close());
test.beforeEach(({ page }) => page.goto(workbench.url).then(() => undefined));
// The browser names what the framework takes out of the bank's texts.
test.use({ expectedFaults: /^Executing inline event handler/ });

test('amounts: what is typed and pasted is the number that the form gets', async ({ page }) => {
  const field = page.locator('app-input-currency input');
  const events = page.locator('#events');
  const cases: [typed: string, shown: string, events: string][] = [
    ['1500.50', '$1.500,50', 'value 1500.5, valid false'],
    ['1500,5', '$1.500,50', 'value 1500.5, valid false'],
    ['150.000', '$150.000,00', 'value 150000, valid true'],
    ['1.500.000', '$1.500.000,00', 'value 1500000, valid true'],
    ['1.500.000,25', '$1.500.000,25', 'value 1500000.25, valid true'],
    ['150.00', '$150,00', 'value 150, valid false'],
    ['1500.505', '$1.500,50', 'value 1500.5, valid false'],
    ['250,000.755', '$250.000,75', 'value 250000.75, valid true'],
    ['100.000,500', '$100.000,50', 'value 100000.5, valid true'],
    ['0.505', '$0,50', 'value 0.5, valid false'],
    ['-250000', '$250.000,00', 'value 250000, valid true'],
    ['100000', '$100.000,00', 'value 100000, valid true'],
    ['99999', '$99.999,00', 'value 99999, valid false'],
    ['5000000', '$5.000.000,00', 'value 5000000, valid true'],
    // Nothing of an amount that is too long runs on into a shorter one.
    ['1234567890.5', '$123.456.789,00', 'value 123456789, valid false'],
  ];
  for (const [typed, shown, last] of cases) {
    await field.fill('');
    await field.pressSequentially(typed);
    await expect(field).toHaveValue(shown);
    await expect(events).toHaveText(last);
  }
  // A keyboard that composes words hands the same amounts over in one piece.
  const keyboard = await page.context().newCDPSession(page);
  for (const [typed, shown] of [
    ['1500.50', '$1.500,50'],
    ['150.000', '$150.000,00'],
    ['250,000.755', '$250.000,75'],
  ] as const) {
    await field.fill('');
    await keyboard.send('Input.imeSetComposition', { text: typed, selectionStart: 7, selectionEnd: 7 });
    await keyboard.send('Input.insertText', { text: typed });
    await expect(field).toHaveValue(shown);
  }

  // Two decimals that the client comes back to are no beginning of thousands.
  await field.fill('150');
  await field.press('End');
  await field.pressSequentially('5');
  await expect(field).toHaveValue('$150,00');
  await field.press('Backspace');
  await field.pressSequentially('00');
  await expect(field).toHaveValue('$150.000,00');

  for (const [pasted, value] of [
    ['$1,234,567.89', 1234567.89],
    ['1.234.567,89', 1234567.89],
    ['2,000,000', 2000000],
    // One decimal too many, or too long: refused as a whole, never cut to another amount.
    ['100000.005', null],
    ['9999999999999', null],
  ]) {
    await field.fill('');
    await page.keyboard.insertText(String(pasted));
    await expect(events).toHaveText(new RegExp(`^value ${value},`));
  }
  await expect(page.getByText('El valor máximo es de')).toBeVisible();

  // What is no amount leaves the field as it was, and the field says so until another one is entered.
  const shares = page.locator('app-input-currency-fpv input');
  for (const [input, kept] of [
    [field, '$150.000,00'],
    [shares, ' 15,00'],
  ] as const) {
    const note = page.getByText('Digite un solo valor, en cifras');
    await input.fill(kept);
    await page.keyboard.insertText('1.5 millones');
    await expect(note).toBeVisible();
    await expect(input).toHaveValue(kept);
    await expect(input).toHaveAttribute('aria-invalid', 'true');
    await input.fill('20');
    await expect(note).toHaveCount(0);
  }
  await field.fill('');
  await field.blur();
  await expect(field).toHaveValue('');
});

test('amounts: the notes, new bounds, and a field that takes its rules away with it', async ({ app, page }) => {
  const field = page.locator('app-input-currency');
  await field.locator('input').fill('99999');
  await expect(field).toContainText('El valor mínimo permitido es: $100,000.00 pesos');
  await field.locator('input').fill('2000000');
  await expect(field.locator('.field__error')).toHaveText('');
  await page.locator('#lower').click();
  await expect(field).toContainText('Saldo insuficiente, ingrese un valor menor.');
  await page.locator('#write').click();
  await expect(field.locator('input')).toHaveValue('$12.345.678.901.234,50');
  await expect(field).toContainText('El valor supera el máximo permitido');
  await app.expectAccessible();
  await page.locator('#toggle').click();
  await expect(page.locator('#amount-valid')).toHaveText('true');
  // An amount that stands in the form already is judged as well.
  await page.locator('#toggle').click();
  await expect(field).toContainText('El valor supera el máximo permitido');
});

test('percentages, numbers and names take only what belongs there', async ({ page }) => {
  const share = page.locator('app-input-currency-fpv');
  await share.locator('input').pressSequentially('9.5');
  await expect(share.locator('.field')).toHaveClass(/field--wrong/);
  await share.locator('input').fill('12,25');
  await expect(share.locator('.field')).not.toHaveClass(/field--wrong/);
  await share.locator('input').fill('');
  await expect(share.locator('.field')).toHaveClass(/field--wrong/);

  // "12." is on the way to "12.5"; a letter, a second point and a sign behind digits lead nowhere.
  const rate = page.locator('#rate');
  await rate.pressSequentially('1a2..5+');
  await expect(rate).toHaveValue('12.5');
  await rate.press('Home');
  await rate.pressSequentially('.+');
  await expect(rate).toHaveValue('+12.5');
  // A word that a keyboard has composed is taken back as a whole.
  const keyboard = await page.context().newCDPSession(page);
  for (const [text, value] of [
    ['3a', '+12.5'],
    ['3', '+312.5'],
  ] as const) {
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
    await keyboard.send('Input.insertText', { text });
    await expect(rate).toHaveValue(value);
  }

  const alias = page.locator('#alias');
  for (const key of ['Tab', 'Enter']) {
    await alias.fill('');
    await alias.pressSequentially(' Ana María ');
    await alias.press(key);
    await expect(alias).toHaveValue('Ana María');
    await expect(page.locator('#alias-value')).toHaveText('Ana María');
  }

  // A number that is too long stays outside, however it comes: cut, it would be another one.
  const account = page.locator('app-input-number input');
  await account.pressSequentially('12a3 4567');
  await expect(account).toHaveValue('12345');
  await expect(page.locator('app-input-number')).toContainText('El número máximo de caracteres es: 5');
  await account.fill('');
  await page.keyboard.insertText('123456');
  await expect(account).toHaveValue('');
  await keyboard.send('Input.imeSetComposition', { text: '123456', selectionStart: 6, selectionEnd: 6 });
  await keyboard.send('Input.insertText', { text: '123456' });
  await expect(account).toHaveValue('');
  await page.keyboard.insertText('12 345');
  await expect(account).toHaveValue('12345');
  await expect(page.locator('app-input-number .field__error')).toHaveText('');
  const holder = page.locator('app-input-text');
  // What the page wrote stays when a character is refused.
  await holder.locator('input').press('End');
  await holder.locator('input').pressSequentially('3x');
  await expect(holder.locator('input')).toHaveValue('María Peñax');
  await holder.locator('input').fill('');
  await holder.locator('input').pressSequentially('Muñoz 2é');
  await expect(holder.locator('input')).toHaveValue('Muñoz e');
  await holder.locator('input').fill('');
  await expect(holder.locator('.field')).toHaveClass(/field--wrong/);
});

test('a choice: made by the client, or by the page once', async ({ app, page }) => {
  const field = page.locator('#bank');
  await page.locator('#choose').click();
  await expect(field).toHaveText('Banco Dos');
  await field.click();
  const rows = app.dialog().locator('li button');
  await expect(rows).toHaveText(['Banco Uno', 'Banco Dos', 'Sin número', 'Otro']);
  await app.expectAccessible();
  // The keyboard begins at the chosen row.
  await expect(rows.nth(1)).toBeFocused();
  await expect(rows.nth(1)).toHaveAttribute('aria-current', 'true');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('Otro');
  await expect(app.dialog()).toHaveCount(0);
  // Another input of the field changes: the client's choice stays.
  await page.locator('#toggle').click();
  await expect(field).toHaveText('Otro');
});

test('the dialogs of the transactions say their text and close', async ({ app, page }) => {
  for (const [index, text] of [
    'La cuenta está bloqueada. Por favor comuníquese con nosotros para mayor información.',
    'No puede realizar este tipo de transacción.',
    '¿Es seguro?',
    'Inscripción de la cuenta bancaria exitosa.',
  ].entries()) {
    await page.locator('.dialog-button').nth(index).click();
    await expect(app.dialog()).toContainText(text);
    await app.expectAccessible();
    await app.dialog().getByRole('button', { name: 'Cerrar' }).click();
    await expect(app.dialog()).toHaveCount(0);
  }
});

test('the units that no page leads to open, can be read by everybody, and close', async ({ app, page }) => {
  const names = await page.locator('.unit-button').allTextContents();
  test.setTimeout(10_000 * names.length);
  for (const name of names) {
    await test.step(name, async () => {
      await page.getByRole('button', { name, exact: true }).click();
      await expect(app.dialog()).toBeVisible();
      await expect(app.dialog().locator('.ion-page')).not.toBeEmpty();
      await app.expectAccessible('ion-modal');
      const close = app.dialog().getByRole('button', { name: /^(Cerrar|Aceptar|Cancelar|Volver a extractos)$/ });
      // By the keyboard: on phones some crosses are there for it alone.
      if (await close.count()) await close.last().press('Enter');
      else await page.keyboard.press('Escape');
      await expect(app.dialog()).toHaveCount(0);
    });
  }
});

test('of several quick taps on blocked transactions one is answered', async ({ app, page }) => {
  await page.getByRole('button', { name: 'Transacciones bloqueadas', exact: true }).click();
  // Here no position has come. That doesn't make anybody a client without funds.
  await expect(app.dialog().locator('.choice')).toHaveCount(8);
  await app
    .dialog()
    .locator('.choice')
    .evaluateAll((cards) => [cards[0], ...cards].forEach((card) => (card as HTMLElement).click()));
  await expect(app.dialog()).toContainText('No puede realizar este tipo de transacción.');
  await app.dialog().getByRole('button', { name: 'Cerrar' }).click();
  await expect(app.dialog()).toHaveCount(0);
});

test('movements on a wide screen: each value in its form, one that can not be read leaves its place empty @desktop', async ({
  app,
  page,
}) => {
  const rows = page.locator('app-movements-table tbody tr');
  const cells = (row: number) => rows.nth(row).locator('span, small');
  await expect(cells(0)).toHaveText([
    '01/03/2026',
    '03/03/2026',
    'Compra de títulos',
    '1,234.567891',
    '$12,166.14',
    '11.26 %',
    '-$1,234,567.50',
  ]);
  await expect(cells(1)).toHaveText(['28/02/2026', '', 'Intereses', '', '-$5.00', '', '$0.30']);
  // Red is for the amounts that go out or come in, not for a fee.
  await expect(page.locator('app-movements-table .below-zero')).toHaveText(['-$1,234,567.50']);
  // The amount that counts stays in sight, however wide the table is.
  await expect(rows.first().locator('td').last()).toBeInViewport({ ratio: 1 });
  await app.expectAccessible();
});
