import { CODE, type Account, expect, Flow, test } from './fixtures.ts';

const ROOT = '/api-transactions-commissioner';
const FUNDS = '/api-customer-position/commissioner/charge-query';
const DONE = 'Cancelación procesada con éxito';

test.afterEach(({ bank }) => expect(bank.bank.faults()).toEqual([]));

/** The cancellation of a charge, as a client makes it. */
class Cancellation extends Flow {
  protected readonly card = 'transactionFIC_slide_Cancellations';
  readonly charge = (number: string) => this.app.dialog().locator('.card').filter({ hasText: number });

  /** Chooses the first open charge of a fund. */
  async choose(fund = 0): Promise<void> {
    await this.funds().nth(fund).getByRole('button').click();
    await this.app.dialog().locator('button:enabled', { hasText: 'Cancelar encargo' }).first().click();
    await expect(this.title('Cuenta bancaria destino')).toBeVisible();
  }

  /** The form asks for both numbers twice. */
  override async type({ document = '900123456', type = 'NIT', bank }: Account = {}): Promise<void> {
    await super.type({ document, type, bank });
    await this.field('confirmDocument').pressSequentially(document);
    await this.field('AccountNumberConfirm').pressSequentially('88123456');
  }
}

test('all the money of a charge goes to the client’s own account, taxed and not @desktop', async ({
  app,
  bank,
  page,
}) => {
  const cancellation = new Cancellation(app);
  await app.signIn('1020304050', CODE);
  await cancellation.start();
  await app.expectAccessible();
  await cancellation.funds().first().getByRole('button').click();
  await expect(cancellation.charge('1001012')).toContainText('*Cancelación bloqueada, tiene una adición en proceso');
  await expect(cancellation.charge('1001012').getByRole('button')).toBeDisabled();
  const balance = (await cancellation.charge('1001011').locator('.strong').textContent())!;
  await app.expectAccessible();
  await cancellation.charge('1001011').getByRole('button').click();
  await expect(cancellation.accounts()).toHaveCount(2);
  await app.expectAccessible();
  await cancellation.accounts().last().click();
  const tax = page.getByText('A esta cancelación se le aplicará GMF');
  await expect(tax).toBeVisible();
  await expect(page.locator('app-figure')).toContainText(balance);
  await app.expectAccessible();
  await cancellation.confirm().click();
  await expect(cancellation.title(DONE)).toBeVisible();
  await expect(page.getByText(/reflejada en la cuenta bancaria el \d\d\/\d\d\/\d{4}$/)).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Volver a transacciones' }).click();

  await cancellation.start();
  await cancellation.choose(1);
  await cancellation.accounts().first().click();
  await expect(cancellation.confirm()).toBeVisible();
  await expect(tax).toHaveCount(0);
  await cancellation.confirm().click();
  await expect(cancellation.title(DONE)).toBeVisible();
  expect(bank.bank.orders.map(({ type, moves }) => [type, !!moves['gmf']])).toEqual([
    ['CANCELACION', true],
    ['CANCELACION', false],
  ]);

  await app.open('/movements/fic');
  await page.getByRole('tab', { name: 'En proceso' }).click();
  await expect(page.getByText(balance).first()).toBeVisible();
});

test('the money goes to a typed account once its holder may be paid and the bank knows it @desktop', async ({
  app,
  bank,
  page,
}) => {
  const cancellation = new Cancellation(app);
  const inscriptions = () => bank.requests(`${ROOT}/inscriptionV2`).length;
  await app.signIn('1020304073');

  // A holder with whom nobody may do business.
  await cancellation.start();
  await cancellation.choose();
  await expect(cancellation.next()).toBeDisabled();
  await cancellation.type({ type: 'Cédula de ciudadanía', document: '79000666' });
  await app.expectAccessible();
  await cancellation.next().click();
  await expect(cancellation.title('Esta transacción no ha podido realizarse')).toBeVisible();
  await expect(page.getByRole('button', { name: 'contacto@banco.example' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Volver a transacciones' }).click();
  expect(inscriptions()).toBe(0);

  // What is typed twice has to be the same, and a bank that takes no inscription leaves the client here.
  await cancellation.start();
  await cancellation.choose();
  await cancellation.type({ bank: 'Cooperativa Los Andes' });
  await cancellation.field('input_Document').fill('900123455');
  await expect(page.getByText('Los datos no coinciden')).toHaveCount(1);
  await expect(cancellation.next()).toBeDisabled();
  await cancellation.field('input_Document').fill('900123456');
  await cancellation.next().click();
  await expect(app.dialog()).toContainText('Algo extraño ocurrió');
  await app.dialog().getByRole('button').click();
  await expect(app.dialog()).toHaveCount(0);
  // What the client sees stays where it is, also if the choice stands far down. The tool's own click would scroll.
  const place = await page.locator('#cancelation_select_bank').evaluate((field: HTMLElement) => {
    const main = field.closest('#main')!;
    main.scrollTop += field.getBoundingClientRect().bottom - innerHeight + 100;
    field.focus({ preventScroll: true });
    field.click();
    return main.scrollTop;
  });
  await app.dialog().getByRole('button', { name: 'Banco del Norte', exact: true }).click();
  await expect(app.dialog()).toHaveCount(0);
  await expect(page.locator('#cancelation_select_bank')).toBeFocused();
  expect(await page.locator('#main').evaluate(({ scrollTop }) => scrollTop)).toBe(place);
  await cancellation.next().click();
  await expect(page.getByText('A esta cancelación se le aplicará GMF')).toBeVisible();

  // On the way back everything is there, and the account is known.
  await page.getByRole('button', { name: 'Regresar' }).click();
  await expect(cancellation.field('select_AccountNumberConfirm')).toHaveValue('88123456');
  await cancellation.next().click();
  await cancellation.confirm().click();
  await expect(cancellation.title(DONE)).toBeVisible();
  expect([inscriptions(), bank.bank.orders.length]).toEqual([2, 1]);
});

test('a client without an account of their own types one, where the bank pays to such accounts', async ({
  app,
  bank,
  page,
}) => {
  const cancellation = new Cancellation(app);
  await app.signIn('1020304069');
  const body = { items: [{ id: 'MEDIO_RETIRO_001', name: 'Cuentas inscritas' }] };
  bank.program('/catalogo/getCatalog', { body });
  await cancellation.start();
  await cancellation.choose();
  await expect(page.getByText('No tiene cuentas bancarias inscritas')).toBeVisible();
  await app.expectAccessible();
  await page.reload();
  await app.expectPosition();
  await cancellation.start();
  await cancellation.choose();
  await cancellation.type();
  await cancellation.next().click();
  await expect(cancellation.confirm()).toBeVisible();
});

test('a charge is paid out once, at a tap, and the client learns how it ended', async ({ app, bank, page }) => {
  const cancellation = new Cancellation(app);
  const orders = () => bank.requests(`${ROOT}/cancellation`);
  await app.signIn('1020304050', CODE);
  await app.open('/transactions/fic-cancel/confirm');
  await app.expectPosition();

  // Another fund on the way: what was chosen for the first one goes.
  await cancellation.start();
  await cancellation.choose();
  await cancellation.accounts().first().click();
  await expect(cancellation.confirm()).toBeVisible();
  await page.goBack();
  await page.goBack();
  await cancellation.funds().nth(1).getByRole('button').click();
  await app.escape();
  await page.goForward();
  await expect(page).toHaveURL(/fic-cancel\/funds$/);
  await cancellation.choose(1);
  await cancellation.accounts().first().click();
  const amount = await page.locator('app-figure strong').textContent();

  let answer = () => {};
  bank.program(`${ROOT}/cancellation`, { until: new Promise<void>((resolve) => (answer = resolve)) });
  await cancellation.confirm().dblclick();
  await expect.poll(() => orders().length).toBe(1);
  await page.goBack();
  await expect(page).toHaveURL(/confirm$/);
  answer();
  await expect(cancellation.title(DONE)).toBeVisible();
  const [order] = bank.bank.orders;
  const cents = Math.round(Number(amount!.replace(/[$,]/g, '')) * 100);
  expect(Object.values(order!.moves)).toContain(-cents);
  await cancellation.goBackAtRest();
  await expect(cancellation.title('Seleccionar fondo')).toBeVisible();
  await app.open('/transactions/fic-cancel/result');
  await expect(cancellation.title('Transacción finalizada')).toBeVisible();
  await expect(page.locator('.result')).toHaveCount(0);
  await page.getByRole('button', { name: 'Portafolio' }).first().click();

  // A refusal lets the client try again; after silence nobody knows.
  await cancellation.start();
  await cancellation.choose();
  await cancellation.accounts().first().click();
  bank.program(`${ROOT}/cancellation`, { body: { error: { message: 'No' } } }, { status: 504 });
  await cancellation.confirm().click();
  await expect(cancellation.title('Esta cancelación no pudo ser procesada')).toBeVisible();
  await page.goBack();
  await cancellation.accounts().first().click();
  await cancellation.confirm().click();
  await expect(cancellation.title('Transacción por confirmar')).toBeVisible();
  await expect(app.dialog()).toHaveCount(0);
  await page.goBack();
  await expect(cancellation.funds()).toHaveCount(3);
  expect([orders().length, bank.bank.orders.length]).toEqual([3, 1]);

  bank.program(FUNDS, { status: 404 });
  await page.reload();
  await app.dialog().getByRole('button', { name: 'Recargar página' }).click();
  await expect(cancellation.funds()).toHaveCount(3);

  // Of two funds that are tapped together, the one on the sheet counts.
  await cancellation
    .funds()
    .locator('button')
    .evaluateAll((funds) => {
      for (const fund of funds.slice(0, 2) as HTMLElement[]) fund.click();
    });
  await app.dialog().locator('button:enabled', { hasText: 'Cancelar encargo' }).first().click();
  await expect(cancellation.title('Cuenta bancaria destino')).toBeVisible();
});
