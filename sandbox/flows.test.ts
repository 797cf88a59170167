import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { startSandbox, type Sandbox } from './server.ts';
import { asking, expectChange, type Body } from './testing.ts';

let sandbox: Sandbox;
before(async () => (sandbox = await startSandbox()));
afterEach(() => {
  assert.deepEqual(sandbox.log(), []);
  assert.deepEqual(sandbox.bank.faults(), []);
  sandbox.reset();
});
after(() => sandbox.close());

const ask = asking(() => sandbox);
const ana: [string, string] = ['C1020304050', '1001'];

/** Decides on the payment page, and gives what the app then hears. */
async function pay(username: string, { processUrl, requestId }: Body, outcome: string) {
  assert.match(await (await fetch(processUrl)).text(), /<button name="outcome" value="APPROVED"/);
  const page = await fetch(processUrl, { method: 'POST', body: new URLSearchParams({ outcome }) });
  // The app knows the return by the fourth part from the end.
  assert.equal(page.url.split('/').at(-4), new URL(sandbox.url).host);
  return (await ask(username, `/api-transactions-fpv/verify-by-id?requestId=${requestId}`)).status.status;
}

const fundOrders = '/api-transactions-commissioner';

async function additions([username, account]: [string, string]) {
  const { chargeQueryFICResponse } = await ask(
    username,
    `/api-customer-position/commissioner/charge-query?startDate=20260304&endDate=20260304&accountVyk=${account}&transactionType=AD`,
  );
  const funds: Body[] = chargeQueryFICResponse.data;
  const [fund] = funds;
  return {
    funds,
    fund,
    add: (value: number, charge = fund.chargeFICS[0]) =>
      ask(username, `${fundOrders}/add`, 'POST', {
        accountContributionOrigin: 'CUENTA_PERSONAL',
        charge: charge.chargeNumber,
        fatherFund: fund.fundFather,
        fundAccount: fund.fundAccount,
        value,
        intCustomerAccount: account,
        portfolioCode: fund.vchPortfolioCode,
      }),
  };
}

test('money comes into a charge once its payment is approved, and no other payment starts before', async () => {
  const { fund, add } = await additions(ana);
  const pending = async () => (await ask(ana[0], `${fundOrders}/pending-transactions`)).transactionPending;
  const cases: [outcome: string, status: string, funds: number][] = [
    ['APPROVED', 'APPROVED', 100_000_25],
    ['REJECTED', 'REJECTED', 0],
    ['PENDING', 'PENDING', 0],
  ];
  for (const [outcome, status, funds] of cases) {
    await expectChange(ask, ana, { funds }, async () => {
      const order = await add(100_000.25);
      assert.equal(order.codeStatus, 'OK');
      assert.equal(await pending(), true);
      assert.equal(await pay(ana[0], order, outcome), status);
    });
  }
  assert.equal(await pending(), true);
  assert.notEqual((await add(100_000)).codeStatus, 'OK');
  sandbox.today = new Date(sandbox.today.getTime() + 16 * 60_000);
  assert.equal(await pending(), false);

  const closing = fund.chargeFICS.find(({ bitCancelProcess }: Body) => bitCancelProcess);
  for (const refused of [add(fund.minimumAmount - 0.01), add(100_000, closing), add(300_000_000.01)]) {
    assert.notEqual((await refused).codeStatus, 'OK');
  }
  assert.equal(sandbox.bank.orders.length, 1);
});

test('a fund is opened with its first payment, and then it is one of the others', async () => {
  const client: [string, string] = ['C1020304051', '4051'];
  const offers = async (): Promise<Body[]> =>
    (await ask(client[0], `${fundOrders}/basic-information/opening?accountVyk=4051&transactionType=AP`))
      .openingFundList;
  const [, fund] = await offers();
  const open = (value: number) =>
    ask(client[0], `${fundOrders}/opening`, 'POST', {
      accountContributionOrigin: 'CUENTA_PERSONAL',
      charge: 0,
      fatherFund: fund.fatherFund,
      fundAccount: fund.fundAccount,
      fundName: fund.fundName,
      intCustomerAccount: client[1],
      portfolioCode: fund.vchPortfolioCode,
      value,
    });
  await ask(client[0], '/api-customer-profile/requirements/accept-requirement', 'POST', {
    decision: 'ACEPTADO',
    requirement: 'Reglamento del Fondo',
    version: '1.0',
  });
  assert.notEqual((await open(fund.minimumAmount - 1)).codeStatus, 'OK');
  await expectChange(ask, client, { funds: 75_000_00 }, async () => {
    assert.equal(await pay(client[0], await open(75_000), 'APPROVED'), 'APPROVED');
  });
  assert.ok((await offers()).every(({ fundName }) => fundName !== fund.fundName));
  assert.notEqual((await open(75_000)).codeStatus, 'OK');
  assert.equal((await additions(client)).funds.at(-1).chargeFICS[0].amount, 75_000);
});
