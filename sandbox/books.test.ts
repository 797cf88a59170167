import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { demoClients, type DemoAccount } from './clients.ts';
import { startSandbox, type Sandbox } from './server.ts';

let sandbox: Sandbox;
before(async () => (sandbox = await startSandbox()));
afterEach(() => {
  assert.deepEqual(sandbox.log(), []);
  sandbox.reset();
});
after(() => sandbox.close());

const DAY = 'startDate=20260304&endDate=20260304';

// The answers are read as loosely as a test reads them.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Body = any;

/** Asks as this client does; a body makes it a POST. */
async function ask(username: string, path: string, method = 'GET', body?: unknown): Promise<Body> {
  const answer = await fetch(`${sandbox.url}/app/portal${path}`, {
    method,
    headers: {
      sessionId: '0b8d1f6e-2d3a-4c1b-9e5f-6a7b8c9d0e1f',
      deviceId: 'test',
      Authorization: sandbox.bank.openSession(username),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return answer.json();
}

const total = (items: Body[], field: string) =>
  items.reduce((sum: number, item) => sum + Math.round(item[field] * 100), 0);

const everyAccount = demoClients.flatMap(({ username, accounts }) =>
  (accounts ?? []).map((account): [string, DemoAccount] => [username, account]),
);

test('every title of every account adds up to its group, to the cent, and every share to 100', async () => {
  for (const [username, { vykAccount, opening }] of everyAccount) {
    const detail = (name: string) =>
      ask(username, `/api-customer-position/commissioner/${name}?${DAY}&accountVyk=${vykAccount}`);
    const position = await ask(
      username,
      `/api-customer-position/consolidated/v4.0?accountVyk=${vykAccount}&originVyk=`,
      'POST',
    );
    const groups: Body[] = position.customerProductsInformation;
    const group = (name: string) =>
      total(
        groups.filter(({ producto }) => producto === name),
        'saldoActual',
      );
    assert.equal(total(groups, 'saldoActual'), Math.round(position.totalAmount * 100));
    assert.equal(total(groups, 'porcentajePortafolio'), 10000);

    const funds: Body[] = (await detail('investment-fund')).informationFunds.data;
    assert.equal(total(funds, 'totalAmount'), group('FONDOS DE INVERSIÓN COLECTIVA'));
    assert.equal(group('FONDOS DE INVERSIÓN COLECTIVA'), opening.funds?.[0] ?? 0);
    assert.equal(total(funds, 'percentage'), funds.length && 10000);
    for (const fund of funds) {
      assert.equal(total(fund.chargeInvestmentFunds, 'amount'), Math.round(fund.totalAmount * 100));
    }

    const fixed = (await detail('fixed-income')).position.data;
    assert.equal(total(fixed, 'valor_a_Mercado'), group('RENTA FIJA'));
    const shares: Body[] = (await detail('variable-income')).position.data;
    assert.equal(total(shares, 'valorMercado'), group('RENTA VARIABLE'));
    for (const { nominal, precioMercado, valorMercado, nemotecnico } of shares) {
      assert.ok(Math.abs(nominal * precioMercado - valorMercado) < 0.02, nemotecnico);
    }

    const { responseFutures, responseWarrantyEffective } = await detail('derivatives');
    assert.equal(total(responseWarrantyEffective.data, 'valor'), group('DERIVADOS'));
    if (responseFutures.data.length) assert.equal(total(responseFutures.data, 'valorActual'), group('DERIVADOS'));
    const { reposAndSimultaneous, ttvs } = await detail('liquidity-operations');
    assert.equal(
      total(reposAndSimultaneous.data, 'warrantyValue') + total(ttvs.data, 'marketValue'),
      group('OPERACIONES DE LIQUIDEZ'),
    );
  }
});

test('the pension fund adds up from portfolio to client, in every tax part', async () => {
  for (const { username, accounts } of demoClients) {
    const products: Body[] = (await ask(username, '/api-customer-position/fpv/products')).fundAlternatives.data;
    assert.equal(
      total(products, 'balance'),
      (accounts ?? []).reduce((sum, { opening }) => sum + (opening.pensions?.[0] ?? 0), 0),
    );
    for (const { productCode, balance } of products) {
      const held: Body[] = await ask(
        username,
        `/api-customer-position/fpv/accounts-alternatives?productCode=${productCode}`,
      );
      assert.equal(total(held, 'balance'), Math.round(balance * 100));
      for (const account of held) {
        const parts = ['Exempt', 'WithRentCont', 'WithOutRentCont'].map((part) => `totalBalance${part}Pesos`);
        const taxed = parts.reduce((sum, part) => sum + total([account], part), 0);
        assert.equal(taxed, Math.round(account.balance * 100));
        for (const field of ['balance', 'levelRetentionBalance', ...parts]) {
          assert.equal(total(account.alternatives, field), Math.round(account[field] * 100), field);
        }
        const rows: Body[] = await ask(username, `/api-profitability?accountFpv=${account.accountCode}`);
        assert.ok(rows.every(({ name }) => account.alternatives.some((held: Body) => held.name === name)));
      }
    }
  }
});

test('nobody sees the account of another client, and the last visit is told', async () => {
  const path = `/api-customer-position/commissioner/investment-fund?${DAY}&accountVyk=1001`;
  assert.deepEqual(await ask('C1020304051', path), { message: 'QOR00001' });
  assert.deepEqual(await ask('C1020304051', '/api-access-login'), {});
  await ask('C1020304051', '/api-access-login', 'POST', new Date(1_700_000_000_000));
  assert.deepEqual(await ask('C1020304051', '/api-access-login'), { accessDate: '1700000000000' });
});
