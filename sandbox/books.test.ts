/*
 * Asks a running sandbox what the app would ask and holds the answers against one another, against
 * the opening figures of the demo clients and against the bank's own books. One sandbox serves all
 * tests and is reset after each, so orders and a moved clock don't carry over. The helper total
 * gives whole hundredths, which lets sums be compared exactly; single figures in pesos are
 * multiplied by 100 and rounded to match. Withdrawals are built by orders, whose functions send a
 * request that is right but for what the test changes.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { demoClients, type DemoAccount } from './clients.ts';
import { startSandbox, type Sandbox } from './server.ts';
import { asking, total, type Body } from './testing.ts';

let sandbox: Sandbox;
before(async () => (sandbox = await startSandbox()));
// An entry in the log fails a test even if its own assertions held. A test that provokes one has
// to take it out itself, as the one about the check digit does.
afterEach(() => {
  assert.deepEqual(sandbox.log(), []);
  sandbox.reset();
});
after(() => sandbox.close());

const DAY = 'startDate=20260304&endDate=20260304';

/**
 * The sandbox is handed over as a function because it doesn't exist yet when this line runs;
 * before fills the variable later.
 */
const ask = asking(() => sandbox);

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
    // Several rows may belong to one product, so they are added up. A product that the account
    // lacks comes to 0, which has to match an empty list of titles.
    const group = (name: string) =>
      total(
        groups.filter(({ producto }) => producto === name),
        'saldoActual',
      );
    // Rounding is needed because pesos are decimals: 0.29 * 100 gives 28.999999999999996.
    assert.equal(total(groups, 'saldoActual'), Math.round(position.totalAmount * 100));
    assert.equal(total(groups, 'porcentajePortafolio'), 10000);

    const funds: Body[] = (await detail('investment-fund')).informationFunds.data;
    assert.equal(total(funds, 'totalAmount'), group('FONDOS DE INVERSIÓN COLECTIVA'));
    // The first figure of the opening is the amount in cents, so this ties the answer to the demo
    // data and not just to another answer.
    assert.equal(group('FONDOS DE INVERSIÓN COLECTIVA'), opening.funds?.[0] ?? 0);
    // Without funds the length is 0 and so is the expected sum; with funds it is 10000, which is
    // 100 percent in hundredths.
    assert.equal(total(funds, 'percentage'), funds.length && 10000);
    for (const fund of funds) {
      assert.equal(total(fund.chargeInvestmentFunds, 'amount'), Math.round(fund.totalAmount * 100));
    }

    const fixed = (await detail('fixed-income')).position.data;
    assert.equal(total(fixed, 'valor_a_Mercado'), group('RENTA FIJA'));
    const shares: Body[] = (await detail('variable-income')).position.data;
    assert.equal(total(shares, 'valorMercado'), group('RENTA VARIABLE'));
    for (const { nominal, precioMercado, valorMercado, nemotecnico } of shares) {
      // Quantity times price may miss the value by a rounding, but by less than two cents. The
      // name of the title is the message if it fails.
      assert.ok(Math.abs(nominal * precioMercado - valorMercado) < 0.02, nemotecnico);
    }

    const { responseFutures, responseWarrantyEffective } = await detail('derivatives');
    assert.equal(total(responseWarrantyEffective.data, 'valor'), group('DERIVADOS'));
    // An account may have a guarantee and no futures; the sum of the futures would then be 0 and
    // not the group.
    if (responseFutures.data.length) assert.equal(total(responseFutures.data, 'valorActual'), group('DERIVADOS'));
    const { reposAndSimultaneous, ttvs } = await detail('liquidity-operations');
    // The group mixes two measures: repos and simultaneous operations count with their guarantee,
    // ttvs with their market value.
    assert.equal(
      total(reposAndSimultaneous.data, 'warrantyValue') + total(ttvs.data, 'marketValue'),
      group('OPERACIONES DE LIQUIDEZ'),
    );
  }
});

test('the pension fund adds up from portfolio to client, in every tax part', async () => {
  // This goes by client, not by account, because the list of products covers all accounts of a
  // client. Their openings are therefore added up before the comparison.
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
        // Gives totalBalanceExemptPesos and its two siblings, which together must make up the
        // whole balance of the account.
        const parts = ['Exempt', 'WithRentCont', 'WithOutRentCont'].map((part) => `totalBalance${part}Pesos`);
        const taxed = parts.reduce((sum, part) => sum + total([account], part), 0);
        assert.equal(taxed, Math.round(account.balance * 100));
        // Each field is also added up over the portfolios, so that an error in one tax part can't
        // hide behind an equal and opposite one in another.
        for (const field of ['balance', 'levelRetentionBalance', ...parts]) {
          assert.equal(total(account.alternatives, field), Math.round(account[field] * 100), field);
        }
        const rows: Body[] = await ask(username, `/api-profitability?accountFpv=${account.accountCode}`);
        // The profitability may name portfolios that the account holds and no others; an empty
        // list passes.
        assert.ok(rows.every(({ name }) => account.alternatives.some((held: Body) => held.name === name)));
      }
    }
  }
});

test('movements follow from the holdings, reach both ends of the window and know their charge or portfolio', async () => {
  // Half past eleven at night at UTC-5 is already 1 June in UTC. The rows below must still end on
  // 31 May, so a day taken from UTC would show up here.
  sandbox.today = new Date('2026-05-31T23:30:00-05:00');
  const days = 'startDate=20260228&endDate=20260531';
  for (const [username, { vykAccount, opening }] of everyAccount) {
    const query = (name: string) => ask(username, `/api-movements/${name}?accountVyk=${vykAccount}&${days}`);
    // Each answer holds one or more named parts with their rows in data. Taking the values in
    // order spares the callers the names.
    const data = async (name: string) => Object.values(await query(name)).map((part) => (part as Body).data);

    const [funds] = await data('investment-fund');
    const charges: Body[] = funds.flatMap((fund: Body) => fund.charges);
    for (const charge of charges) {
      // Withdrawals are negative among the movements but positive in withdrawalsTotal, which is
      // why the second comparison adds the two and expects 0.
      const signed = (sign: number) => charge.movementsCharges.filter(({ value }: Body) => value * sign > 0);
      assert.equal(total(signed(1), 'value'), Math.round(charge.additionsTotal * 100));
      assert.equal(total(signed(-1), 'value') + Math.round(charge.withdrawalsTotal * 100), 0);
    }
    const { pendingMovementsList } = await ask(username, `/api-movements/pending-fic?accountVyk=${vykAccount}`);
    // A pending movement has to name a charge that the funds above have shown.
    assert.ok(
      pendingMovementsList.every((pending: Body) => charges.some(({ chargeId }) => chargeId === pending.charge)),
    );

    const [fixed] = await data('fixed-income');
    // The second figure of an opening is the number of movements, and all of them must fall inside
    // the window.
    assert.equal(fixed.length, opening.fixed?.[1] ?? 0);
    // The newest comes first. A single movement can't lie on both ends of the window, so this
    // needs at least two.
    if (fixed.length > 1) {
      assert.deepEqual(
        [fixed[0], fixed.at(-1)].map(({ fechaLiquidacion }) => fechaLiquidacion),
        ['2026-05-31', '2026-02-28'],
      );
    }
    assert.equal((await data('variable-income'))[0].length, opening.shares?.[1] ?? 0);
    assert.equal((await data('portfolio'))[0].length, opening.cash ? 12 : 0);
    // Each unit of the opening figure stands for six rows: 2 would give 12.
    assert.equal((await data('foreign-exchange'))[0].length, 6 * (opening.currencies?.[1] ?? 0));
    assert.equal((await data('derivatives'))[0].length, opening.derivatives?.[1] ?? 0);
    // A part may come without rows, and its data is then no list.
    const operations = (await data('liquidity-operations')).flatMap((part) => part ?? []);
    assert.equal(operations.length, opening.liquidity?.[1] ?? 0);
  }

  const held: Body[] = await ask('C1020304050', '/api-customer-position/fpv/accounts-alternatives?productCode=1');
  const [{ accountCode, alternatives }] = held;
  const names = alternatives.map(({ name }: Body) => name);
  const { movementsFPV } = await ask('C1020304050', `/api-movements/fpv?${days}&account=${accountCode}&productId=1`);
  // Compared as sorted sets: each portfolio held has moved at least once, no other one appears,
  // and the order doesn't matter.
  assert.deepEqual([...new Set(movementsFPV.data.map(({ alternativa }: Body) => alternativa))].sort(), names.sort());
  const { pendingList } = await ask('C1020304050', '/api-movements/pending-fpv');
  assert.deepEqual(
    pendingList.map(({ operationType }: Body) => operationType),
    ['RECOMPOSICIÓN', 'RETIRO'],
  );
  assert.deepEqual(sandbox.bank.faults(), []);
});

/** What a client sends to take money out: the parts that a test doesn't change are right. */
async function orders(username: string, accountVyk: string) {
  const { chargeQueryFICResponse } = await ask(
    username,
    `/api-customer-position/commissioner/charge-query?${DAY}&accountVyk=${accountVyk}&transactionType=RT`,
  );
  // The first fund and its first charge serve for all orders, so the figures in the tests depend
  // on the order of this answer.
  const fund = chargeQueryFICResponse.data[0];
  const common = { intCustomerAccount: accountVyk, fundAccount: fund.fundAccount, gmf: true };
  const send = (path: string, body: Body) =>
    ask(username, `/api-transactions-commissioner/${path}?accountVyk=${accountVyk}`, 'POST', body);
  return {
    fund,
    charge: fund.chargeFICS[0],
    // Takes an account as accounts-bank lists it. Its consecutive goes out as the destination,
    // next to the full number, and gmf stands after common so that the argument wins.
    registered: (account: Body, value: number, charge = fund.chargeFICS[0].chargeNumber, gmf = true) =>
      send('withdrawal', {
        charge,
        payDetailIN: {
          ...common,
          codDestinyBank: account.codeBank,
          destinyAccount: account.consecutive,
          destinyAccountNumber: account.accountNumber,
          destinyAccountType: account.accountType,
          destinyCustomerType: account.titularDocumentTypeId,
          destinyCustomerNumber: account.titularDocumentNumber,
          value,
          gmf,
        },
        portfolioCode: fund.vchPortfolioCode,
        titularDocumentNumber: account.titularDocumentNumber,
        titularName: account.titularName,
      }),
    // The bank goes out in two forms: '16' as the unity code and '1016' as the long one. The
    // document of the holder stands in both halves of the request and has to change in both.
    typed: (value: number, recurrent: boolean, { bank = '16', document = '52333444', number = '900800700' } = {}) =>
      send('withdrawal-operations', {
        inscriptionRequest: {
          accountNumber: number,
          accountType: 'AHORROS',
          bankDescription: 'Banco',
          bank: `10${bank}`,
          bankIdUnity: bank,
          bankIdLess: `10${bank}`,
          codePortfolio: fund.vchPortfolioCode,
          holder: false,
          holderDocument: document,
          holderDocumentType: 'C',
          recurrent,
          holderName: 'Pedro Ruiz',
          accountCustomName: '',
        },
        transactionWithdrawalRequest: {
          charge: fund.chargeFICS[0].chargeNumber,
          payDetailIN: { ...common, codDestinyBank: bank, destinyAccountType: 'Ahorros', value },
          portfolioCode: fund.vchPortfolioCode,
          titularDocumentNumber: document,
          titularName: 'Pedro Ruiz',
        },
      }),
  };
}

test('a withdrawal lowers the charge, shows among the movements, settles a day later and balances', async () => {
  const client = 'C1020304050';
  sandbox.today = new Date('2026-03-06T15:00:00Z'); // A Friday.
  const { charge, registered } = await orders(client, '1001');
  const { accountBankResponse } = await ask(client, '/api-customer-internal/accounts-bank?accountVyk=1001');
  const [account] = accountBankResponse.data;
  // A function, because the list is asked for before the order, after it and once more on the day
  // it settles. The amount ends in .75, which binary holds exactly, so === finds it.
  const pending = async () =>
    (await ask(client, '/api-movements/pending-fic?accountVyk=1001')).pendingMovementsList.filter(
      ({ value }: Body) => value === -250_000.75,
    );
  assert.deepEqual(await pending(), []);
  // A day later means a working day: Friday the 6th settles on Monday the 9th.
  assert.equal((await registered(account, 250_000.75)).FechaCumplimiento, '2026-03-09T00:00:00Z');

  const [{ charge: moved, effectiveDate }] = await pending();
  assert.deepEqual([moved, effectiveDate], [charge.chargeNumber, '2026-03-09T00:00:00']);
  // The charge from before the order is a snapshot, so it is asked for again. Its balance and what
  // can be withdrawn must fall by the same 25,000,075 cents.
  const left = (await orders(client, '1001')).charge;
  assert.equal(Math.round((charge.amount - left.amount) * 100), 250_000_75);
  assert.equal(Math.round((charge.withdrawalAvailableValue - left.withdrawalAvailableValue) * 100), 250_000_75);
  const position = await ask(client, '/api-customer-position/consolidated/v4.0?accountVyk=1001', 'POST');
  assert.equal(position.customerProductsInformation[0].saldoActual, 84_000_309.67);
  assert.equal(sandbox.bank.orders.length, 1);
  // Four per thousand of 250,000.75 is 1000.003, which makes 1000.00 pesos, here in cents. The
  // charge above fell by the withdrawal alone, without this tax.
  assert.equal(sandbox.bank.orders[0]!.moves['gmf'], 1000_00);

  // On the settlement day the order leaves the pending list and turns up among the movements.
  sandbox.today = new Date('2026-03-09T15:00:00Z');
  assert.deepEqual(await pending(), []);
  const movements = await ask(
    client,
    '/api-movements/investment-fund?accountVyk=1001&startDate=20251209&endDate=20260309',
  );
  // The whole answer is searched as text, so it doesn't matter under which fund or charge the
  // amount stands.
  assert.ok(JSON.stringify(movements).includes('-250000.75'));
  assert.deepEqual(sandbox.bank.faults(), []);
  // One cent is added without an entry to prove that faults would notice. bank.account gives the
  // account that the bank itself keeps, so the change reaches its books; it comes last because
  // they no longer balance afterwards.
  sandbox.bank.account(client, '1001')!.holdings.cash.amount += 1;
  assert.match(sandbox.bank.faults().join(), /^1001: cash holds 650000001 where 650000000 is written$/);
});

test('the bank refuses what a bank refuses, and moves nothing', async () => {
  const client = 'C1020304050';
  const { fund, charge, registered } = await orders(client, '1001');
  const [account] = (await ask(client, '/api-customer-internal/accounts-bank?accountVyk=1001')).accountBankResponse
    .data;
  const closing = fund.chargeFICS.find(({ bitCancelProcess }: Body) => bitCancelProcess);
  // Each request breaks one rule by as little as it can: a cent too much, a cent too little, half
  // a cent, an unknown account, a charge that is being closed. They are sent one after the other.
  const cases: [reason: RegExp, answer: Body][] = [
    [/Saldo/, await registered(account, charge.withdrawalAvailableValue + 0.01)],
    [/mínimo/, await registered(account, fund.minimumAmount - 0.01)],
    [/inválido/, await registered(account, 100_000.005)],
    [/QOR00082/, await registered({ ...account, consecutive: 1 }, 100_000)],
    [/cancelación/, await registered(account, 100_000, closing.chargeNumber)],
  ];
  for (const [reason, answer] of cases) {
    // The reason stands in a message or a code depending on the case, so the whole answer is
    // matched.
    assert.match(JSON.stringify(answer), reason);
  }
  assert.deepEqual(sandbox.bank.orders, []);
});

test('a payment to a typed account has every outcome, and inscribes the account where it can', async () => {
  const client = 'C1020304068';
  const accounts = async () =>
    (await ask(client, '/api-customer-internal/accounts-bank?accountVyk=5003')).accountBankResponse.data;
  const { typed, charge } = await orders(client, '5003');
  // The whole amount of the charge is more than can be paid out, which the codes 83 and 82 below
  // bear out.
  const tooMuch = charge.amount;
  // Without inscribed accounts the answer is null and not an empty list.
  assert.equal(await accounts(), null);
  // The order matters: the third request repeats the second, and by then the account is inscribed.
  // The default number and document serve wherever a request doesn't name its own.
  const codes = [
    await typed(60_000, false),
    await typed(60_000, true),
    await typed(60_000, true),
    await typed(60_000, true, { bank: '51' }),
    await typed(tooMuch, true, { number: '111222333' }),
    await typed(tooMuch, false),
    await typed(60_000, true, { document: '79000666' }),
    await typed(60_000, false, { number: '12' }),
  ].map(({ message }) => message);
  const [inscribed, notInscribed, unasked, unpaid, refused] = ['38', '73', '81', '83', '82'].map(
    (end) => `QOR000${end}`,
  );
  assert.deepEqual(codes, [unasked, inscribed, notInscribed, notInscribed, unpaid, refused, refused, refused]);
  // The first four requests were paid, including those that inscribed nothing. The fifth inscribed
  // its account without a payment, so two accounts are listed below but no fifth order exists.
  assert.equal(sandbox.bank.orders.length, 4);
  assert.deepEqual(
    (await accounts()).map(({ accountNumber }: Body) => accountNumber),
    ['900800700', '111222333'],
  );
  assert.deepEqual(sandbox.bank.faults(), []);
});

test('who may be paid, with the tax or without it, and a tax number never goes without its check digit', async () => {
  const root = '/api-transactions-commissioner';
  const accounts = async (username: string, account: string): Promise<Body[]> =>
    (await ask(username, `/api-customer-internal/accounts-bank?accountVyk=${account}`)).accountBankResponse.data;
  const isTaxed = async (username: string, account: string, typeId: string, numberId: string, bankIdUnity: string) =>
    (
      await ask(username, `${root}/verify-gmf?accountVyk=${account}`, 'POST', {
        typeId,
        numberId,
        codePortfolio: 'X',
        bankIdUnity,
      })
    ).data;
  const own = (await accounts('C1020304050', '1001')).map(({ codeBank }) =>
    isTaxed('C1020304050', '1001', 'C', '1020304050', codeBank),
  );
  // Holder and document are the same in both requests; the bank alone makes the difference between
  // untaxed and taxed.
  assert.deepEqual(await Promise.all(own), [false, true]);

  const client = 'C1020304069';
  const cleared = (await accounts(client, '5004')).map((account) =>
    ask(client, `${root}/verify-transaction`, 'POST', {
      beneficiaryTypeId: account.titularDocumentTypeId,
      beneficiaryNumberId: account.titularDocumentNumber,
      beneficiaryName: account.titularName,
      accountVyk: '5004',
      destinyUnityBank: account.codeBank,
      amount: 60_000,
    }),
  );
  // Promise.all keeps the order of the accounts whichever answer comes first, so the refusal
  // belongs to the third.
  const messages = (await Promise.all(cleared)).map(({ message }) => message);
  assert.deepEqual(messages, ['QOR00038', 'QOR00038', 'QOR00082']);

  // The last 7 is the check digit. The same number without it gets no data and leaves an entry in
  // the log.
  assert.equal(await isTaxed(client, '5004', 'N', '9012345677', '28'), true);
  assert.equal(await isTaxed(client, '5004', 'N', '901234567', '28'), undefined);
  // pop also takes the entry out, which afterEach needs to find the log empty.
  assert.match(sandbox.log().pop()!.reason, /check digit/);
});

test('nobody sees the account of another client, and the last visit is told', async () => {
  const path = `/api-customer-position/commissioner/investment-fund?${DAY}&accountVyk=1001`;
  // Another client's account is answered with a plain code, and nothing is logged.
  assert.deepEqual(await ask('C1020304051', path), { message: 'QOR00001' });
  assert.deepEqual(await ask('C1020304051', '/api-access-login'), {});
  // The visit is sent as a date and comes back as milliseconds in a string. Before the first visit
  // the answer is an empty object.
  await ask('C1020304051', '/api-access-login', 'POST', new Date(1_700_000_000_000));
  assert.deepEqual(await ask('C1020304051', '/api-access-login'), { accessDate: '1700000000000' });
});
