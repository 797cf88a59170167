/*
 * Plays the app's money flows over HTTP against one running sandbox that all tests of the file
 * share: payments into funds and pensions, withdrawals, cancellations, transfers and
 * recompositions. The helpers first ask the bank for its current data and return functions that
 * build orders from that answer, so a test states little more than amounts and targets. Requests
 * carry pesos with decimals, while expectChange takes cents and compares the client's position
 * around a step. After a test the sandbox must have nothing in its log and no faults in its books,
 * and is then reset for the next one.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { Chance } from './books/chance.ts';
import { startSandbox, type Sandbox } from './server.ts';
import { asking, expectChange, type Body } from './testing.ts';

/**
 * Assigned only once the server runs, so nothing at the top level of the module may read it
 * directly.
 */
let sandbox: Sandbox;
before(async () => (sandbox = await startSandbox()));
// Many tests provoke refusals on purpose, and these lists have to stay empty all the same: a
// refused order is a normal answer, not an error of the sandbox. Both are read before the reset,
// while they still belong to the test that has just ended.
afterEach(() => {
  assert.deepEqual(sandbox.log(), []);
  assert.deepEqual(sandbox.bank.faults(), []);
  sandbox.reset();
});
after(() => sandbox.close());

/**
 * Gets a function and not the sandbox itself, because this line runs before the hook above has
 * started one.
 */
const ask = asking(() => sandbox);
/**
 * The username and the account number, in the order in which the helpers and expectChange take
 * them. Both must match the entry of this client in the demo list.
 */
const ana: [string, string] = ['C1020304050', '1001'];

/** Decides on the payment page, and gives what the app then hears. */
async function pay(username: string, { processUrl, requestId }: Body, outcome: string) {
  assert.match(await (await fetch(processUrl)).text(), /<button name="outcome" value="APPROVED"/);
  // Fetch follows redirects, so page.url is the address at which the client ends up after the
  // decision. With three parts behind the host, as in host/a/b/c, the host is the fourth from the
  // end.
  const page = await fetch(processUrl, { method: 'POST', body: new URLSearchParams({ outcome }) });
  // The app knows the return by the fourth part from the end.
  assert.equal(page.url.split('/').at(-4), new URL(sandbox.url).host);
  // Payments into funds are verified on this path of the pension fund too, so the helper serves
  // both kinds.
  return (await ask(username, `/api-transactions-fpv/verify-by-id?requestId=${requestId}`)).status.status;
}

const fundOrders = '/api-transactions-commissioner';

/** The client's funds as a charge query of this type tells them. */
const fundsFor = async ([username, account]: [string, string], type: string): Promise<Body[]> =>
  (
    await ask(
      username,
      `/api-customer-position/commissioner/charge-query?startDate=20260304&endDate=20260304&accountVyk=${account}&transactionType=${type}`,
    )
  ).chargeQueryFICResponse.data;

/**
 * Asks for the funds that can take an addition and prepares orders for the first of them. The
 * answer is a snapshot: amounts and flags in it don't follow the orders sent later.
 */
async function additions([username, account]: [string, string]) {
  const funds = await fundsFor([username, account], 'AD');
  const [fund] = funds;
  return {
    funds,
    fund,
    // A charge passed here has to belong to the first fund, since the other fields of the order
    // are taken from that fund.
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
  // At noon: around midnight the quarter of an hour below would lead into the next day, when other orders have ended.
  sandbox.today = new Date(sandbox.today.setUTCHours(17));
  const { fund, add } = await additions(ana);
  const pending = async () => (await ask(ana[0], `${fundOrders}/pending-transactions`)).transactionPending;
  // The pending case has to come last. An approved or rejected payment is settled and lets the
  // next round start, but one that stays pending blocks further additions, which is what the lines
  // after the loop check. The funds are in cents: 100_000.25 pesos are 100_000_25.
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
  // Sixteen minutes are just over the quarter of an hour after which an undecided payment no
  // longer counts as pending.
  sandbox.today = new Date(sandbox.today.getTime() + 16 * 60_000);
  assert.equal(await pending(), false);

  // This client starts with a charge whose cancellation is in process, and such a charge takes no
  // money.
  const closing = fund.chargeFICS.find(({ bitCancelProcess }: Body) => bitCancelProcess);
  // Refused are a cent less than the fund's minimum, an addition to the closing charge and an
  // amount of 300,000,000.01 pesos. The pending payment has lapsed by now, so it can't be the
  // reason for any of these.
  for (const refused of [add(fund.minimumAmount - 0.01), add(100_000, closing), add(300_000_000.01)]) {
    assert.notEqual((await refused).codeStatus, 'OK');
  }
  // Only the approved payment has become an order; the rejected, the pending and the refused ones
  // have left none.
  assert.equal(sandbox.bank.orders.length, 1);
});

test('a fund is opened with its first payment, and then it is one of the others', async () => {
  const client: [string, string] = ['C1020304051', '4051'];
  // A function, because the offer is asked for twice: before the opening and after it, when the
  // fund must be gone from it.
  const offers = async (): Promise<Body[]> =>
    (await ask(client[0], `${fundOrders}/basic-information/opening?accountVyk=4051&transactionType=AP`))
      .openingFundList;
  const [, fund] = await offers();
  // The charge is 0 because the fund has none yet for this client; the bank creates it with the
  // opening.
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
  // Accepted before any attempt to open, so that the refusal below can't stem from missing consent
  // to the fund's rules.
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
  // The new fund stands at the end of the client's list, and its one payment is the whole amount
  // of its charge.
  assert.equal((await additions(client)).funds.at(-1).chargeFICS[0].amount, 75_000);
});

test('a contribution comes into the pension fund once its payment is approved', async () => {
  const contribute = (depositValue: number) =>
    ask(ana[0], '/api-transactions-fpv/addV2', 'POST', {
      accountContributionOrigin: 'CUENTA_TERCERO',
      declarationLegalResources: true,
      depositValue,
      taxBenefit: true,
      withholdingTax: false,
      otherSources: false,
    });
  // One cent short of the 100,000 pesos that the next line gets accepted, so the two calls enclose
  // the minimum.
  assert.notEqual((await contribute(99_999.99)).codeStatus, 'OK');
  // Here the order itself is accepted and only its payment is rejected, so a page to pay on exists
  // but the pensions stay as they are.
  await expectChange(ask, ana, {}, async () => pay(ana[0], await contribute(100_000), 'REJECTED'));
  await expectChange(ask, ana, { pensions: 100_000_01 }, async () => {
    assert.equal(await pay(ana[0], await contribute(100_000.01), 'APPROVED'), 'APPROVED');
  });
  // A payment into a fund that is still pending is no reason to wait with a contribution.
  await (await additions(ana)).add(100_000);
  // Funds and pensions are asked about pending payments on separate paths, and each has to answer
  // for its own kind only.
  assert.equal((await ask(ana[0], '/api-transactions-fpv/pending-transactions')).transactionPending, false);
});

const claims = '/api-transactions-fpv/withdrawal';

/** What a client sends to take money out of the pension fund: the first account's portfolios, and amounts for them. */
async function pensionWithdrawal(username: string, type = '110_1', payDay = 'DIA_DE_PAGO_002') {
  const info = await ask(username, `${claims}/basic-info?payDay=${payDay}&withdrawalType=${type}`);
  const [account] = info.accounts;
  // These two types take whole portfolios, and every portfolio in such an order is flagged as
  // cancelled.
  const isWhole = type === '110_0' || type === '130';
  // Amounts go to portfolios by position. Zeros are dropped only after each amount has met its
  // portfolio: [250_000.5, 0, 1_000] orders from the first and the third, with a total of
  // 251,000.50. Dropping them earlier would shift the 1,000 to the second.
  const order = (amounts: number[]) => ({
    accountNumber: account.accountCode,
    alternativesWithdrawal: amounts
      .map((withdrawalValue, index) => ({ ...account.alternatives[index], withdrawalValue }))
      .filter(({ withdrawalValue }) => withdrawalValue)
      .map(({ id, name, withdrawalValue }) => ({
        id,
        name,
        withdrawalValue,
        flagCancelAlternative: isWhole ? 1 : 0,
      })),
    totalValueWithdrawal: amounts.reduce((sum, amount) => sum + amount, 0),
  });
  // The same claim number, total and pay day go into both ways of confirming, so the amounts
  // passed there should be those of the liquidation.
  const confirmation = (claimNumber: number, amounts: number[]) => ({
    accountNumber: account.accountCode,
    claimNumber,
    totalWithdrawal: order(amounts).totalValueWithdrawal,
    payDay,
  });
  return {
    info,
    account,
    // Lets the pension fund work out the withdrawal. No money moves yet; the answer holds a claim
    // number, with which one of the two functions below confirms the payment.
    liquidate: (amounts: number[]) =>
      ask(username, `${claims}/claim-liquidation`, 'POST', {
        ...order(amounts),
        withdrawalType: type,
        mechanismDepletion: 'MECANISMO_AGOTAMIENTO_002',
        payDay,
      }),
    toRegistered: async (claimNumber: number, amounts: number[], index = 0) => {
      const list = await ask(username, '/api-customer/fpv/accounts-bank-mobile');
      const payee = list.accountBankResponse.data.at(index);
      const [firstName, ...lastNames] = payee.titular.split(' ');
      // This request spells its fields with Secund and the one for typed accounts with Second.
      // Check each against its own route, since a field that a route's shape doesn't list is
      // reported as not known.
      return ask(username, `${claims}/confirm-claim-payment`, 'POST', {
        ...confirmation(claimNumber, amounts),
        accountBankDestinyCode: payee.heinsohnBank,
        accountBankDestinyNumber: payee.numeroCuenta,
        accountBankDestinyType: payee.tipoCuenta.toUpperCase(),
        accountThirdPartyBusinessName: payee.titular,
        accountThirdPartyFirstName: firstName,
        accountThirdPartySecundName: '',
        accountThirdPartyFirstLastName: lastNames.join(' '),
        accountThirdPartySecundLastName: '',
        accountThirdPartyIdentificationType: payee.tipoDocumentoTitularCuenta,
        accountThirdPartyIdentificationNumber: payee.numeroDocumentoTitularCuenta,
        alternativesWithdrawal: order(amounts).alternativesWithdrawal,
      });
    },
    // The bank's code takes two forms here: 16 becomes 1016 in the inscription and 016 in the
    // payment, while 51 is 1051 in both. The inscription flag decides whether the account shall
    // also join the client's list; the payment is requested either way.
    toTyped: (claimNumber: number, amounts: number[], inscription: boolean, bank = '16', document = '52333444') =>
      ask(username, `${claims}/unregistered-accounts`, 'POST', {
        inscriptionAccount: {
          bank: `10${bank}`,
          bankDescription: 'Banco',
          holder: false,
          recurrent: true,
          inscription,
          accountCustomName: '',
        },
        confirmClaimPayment: {
          ...confirmation(claimNumber, amounts),
          accountBankDestinyCode: bank === '51' ? '1051' : `0${bank}`,
          accountBankDestinyNumber: '900800700',
          accountBankDestinyType: 'AHORROS',
          accountThirdPartyBusinessName: 'Pedro Ruiz',
          accountThirdPartyFirstName: 'Pedro',
          accountThirdPartySecondName: '',
          accountThirdPartyFirstLastName: 'Ruiz',
          accountThirdPartySecondLastName: '',
          accountThirdPartyIdentificationType: 'C',
          accountThirdPartyIdentificationNumber: document,
        },
      }),
  };
}

test('the pension fund pays what it has worked out, once, and the newest liquidation only', async () => {
  const { account, liquidate, toRegistered } = await pensionWithdrawal(ana[0]);
  const amounts = [250_000.5, 0, 1_000];
  // This liquidation is replaced by the one on the next line, after which its claim number must no
  // longer lead to a payment.
  const older = await liquidate([300_000]);
  const claim = await liquidate(amounts);
  await expectChange(ask, ana, {}, async () => {
    assert.equal((await toRegistered(older.claimNumber, [300_000])).operationSuccess, false);
  });
  await expectChange(ask, ana, { pensions: -251_000_50 }, async () => {
    assert.equal((await toRegistered(claim.claimNumber, amounts)).operationSuccess, true);
  });
  // The very same confirmation again: a claim that has been paid is used up.
  assert.equal((await toRegistered(claim.claimNumber, amounts)).operationSuccess, false);
  assert.equal(sandbox.bank.orders.length, 1);
  // The pending movement lists net values as negative, since the money leaves. Turned round, they
  // must equal those of the liquidation, portfolio by portfolio and in the same order.
  const [movement] = (await ask(ana[0], '/api-movements/pending-fpv')).pendingList;
  assert.deepEqual(
    movement.detailList.map(({ netValue }: Body) => -netValue),
    claim.alternativesClaimLiquidation.map(({ liquidatedNetValue }: Body) => liquidatedNetValue),
  );

  // The request to cancel names no claim, and still the liquidation made just before it can't be
  // confirmed afterwards.
  const cancelled = await liquidate(amounts);
  await ask(ana[0], `${claims}/cancel-withdrawal`, 'POST', {
    accountBankDestinyNumber: '1',
    numberRequestPayment: '3',
  });
  assert.equal((await toRegistered(cancelled.claimNumber, amounts)).operationSuccess, false);
  // The balance was read before the payment above and is thus higher than what the portfolio holds
  // now; a cent more than that is surely too much. The last of the amounts has a fraction of a
  // cent.
  const [{ availableBalance }] = account.alternatives;
  for (const refused of [[availableBalance + 0.01], [999], [19_000_000], [1_000.001]]) {
    assert.ok((await liquidate(refused)).error.message, String(refused));
  }
});

test('a withdrawal of whole portfolios leaves them empty, and locked ones as they are', async () => {
  const client: [string, string] = ['C1020304070', '5005'];
  // Asked for only to compare: this type and pay day offer fewer portfolios than the withdrawal of
  // whole ones does.
  const quick = await pensionWithdrawal(client[0], '135', 'DIA_DE_PAGO_001');
  const { info, account, liquidate, toRegistered } = await pensionWithdrawal(client[0], '130');
  assert.equal(info.exemptIndicator, true);
  assert.ok(quick.account.alternatives.length < account.alternatives.length);
  assert.deepEqual(
    account.alternatives.map(({ enable }: Body) => enable),
    [true, true, true, false],
  );
  // The third portfolio is open and the fourth is locked. The locked one is refused even for its
  // full balance, and the open one for a peso less than its balance, as this type takes all or
  // nothing.
  const whole = account.alternatives[2].availableBalance;
  assert.ok((await liquidate([0, 0, 0, account.alternatives[3].availableBalance])).error);
  assert.ok((await liquidate([0, 0, whole - 1])).error);
  const { claimNumber } = await liquidate([0, 0, whole]);
  // Rounding turns pesos with decimals into exact cents, since the product of a decimal fraction
  // and 100 may be a hair off a whole number.
  await expectChange(ask, client, { pensions: -Math.round(whole * 100) }, () =>
    toRegistered(claimNumber, [0, 0, whole]),
  );
  // Asked again with the default type, the emptied portfolio is still listed but can't be chosen
  // any more.
  assert.equal((await pensionWithdrawal(client[0])).account.alternatives[2].enable, false);
});

test('a pension withdrawal to a typed account has every outcome', async () => {
  const client = 'C1020304069';
  const { liquidate, toRegistered, toTyped } = await pensionWithdrawal(client);
  // Every attempt needs a liquidation of its own, because a claim can be confirmed only once.
  const outcome = async (...more: [inscription: boolean, bank?: string, document?: string]) => {
    const { claimNumber } = await liquidate([50_000]);
    const { message, inscriptionSuccess, operationSuccess } = (await toTyped(claimNumber, [50_000], ...more)).data;
    return [message, inscriptionSuccess, operationSuccess];
  };
  // The order matters, since the awaits run one after the other. The second call inscribes the
  // account, so the third, which is identical, fails to inscribe it again but still pays.
  // Inscription and payment succeed or fail independently: bank 51 is paid without being
  // inscribed, bank 26 is inscribed without being paid.
  assert.deepEqual(
    [
      await outcome(false),
      await outcome(true),
      await outcome(true),
      await outcome(true, '51'),
      await outcome(true, '26'),
      await outcome(false, '16', '79000666'),
    ],
    [
      ['QOR00038', false, true],
      ['QOR00038', true, true],
      ['QOR00080', false, true],
      ['QOR00080', false, true],
      ['QOR00082', true, false],
      ['QOR00082', false, false],
    ],
  );
  // One order for each of the first four outcomes, the ones whose operationSuccess is true.
  assert.equal(sandbox.bank.orders.length, 4);
  const { claimNumber } = await liquidate([50_000]);
  assert.equal((await toRegistered(claimNumber, [50_000], 2)).operationSuccess, false);
});

test('a cancelled charge is paid out whole, to an account of the list or a typed one', async () => {
  const [fund] = await fundsFor(ana, 'CA');
  // The first three charges of this fund differ in state: one at rest, one with an addition in
  // process and one already being cancelled.
  const [first, adding, closing] = fund.chargeFICS;
  // The order repeats the charge's amount, and close() compares it with what can be taken out now.
  // This keeps a client from closing a charge on the strength of an outdated balance.
  const send = (charge: Body, bank: string, destinyAccount: number, typed = {}) =>
    ask(ana[0], `${fundOrders}/cancellation?accountVyk=1001`, 'POST', {
      charge: charge.chargeNumber,
      payDetailIN: {
        codDestinyBank: bank,
        destinyAccount,
        fundAccount: fund.fundAccount,
        gmf: true,
        intCustomerAccount: '1001',
        value: charge.amount,
      },
      portfolioCode: fund.vchPortfolioCode,
      ...typed,
    });
  // The texts are those of closingRefusal and close. The state of the charge is checked before the
  // amount, so only a charge at rest gets as far as the complaint about a changed balance.
  await expectChange(ask, ana, {}, async () => {
    assert.match((await send(adding, '23', 4101)).error.message, /adición/);
    assert.match((await send(closing, '23', 4101)).error.message, /cancelación/);
    assert.match((await send({ ...first, amount: 1 }, '23', 4101)).error.message, /ha cambiado/);
  });

  const reported = async (clientDocumentId: string) =>
    (
      await ask(ana[0], `${fundOrders}/verify-transaction`, 'POST', {
        company: 'Comisionista',
        application: 'Portal Transaccional',
        transactionId: '1',
        clientDocumentId,
        clientName: 'Pedro Ruiz',
        loteId: '1',
        accountVyk: '1001',
      })
    ).isReported;
  assert.deepEqual([await reported('79000666'), await reported('900123456')], [true, false]);
  // The inscription answers with an id, which then serves as the destination in the order, in
  // place of the number of an account from the list.
  const { id } = await ask(ana[0], `${fundOrders}/inscriptionV2?accountVyk=1001`, 'POST', {
    accountNumber: '900800700',
    accountType: 'AHORROS',
    bank: '1016',
    bankIdUnity: '16',
    codePortfolio: fund.vchPortfolioCode,
    holder: false,
    holderDocument: '9001234568',
    holderDocumentType: 'N',
    holderName: 'Ruiz S.A.S.',
    recurrent: false,
  });
  // The charge loses the whole amount even if the payout is taxed, because paidOut takes the tax
  // from what the other bank receives: of 100,000 pesos, 400 are gmf and 99,600 arrive.
  await expectChange(ask, ana, { funds: -Math.round(first.amount * 100) }, async () => {
    const typed = { titularDocumentNumber: '9001234568', titularName: 'Ruiz S.A.S.' };
    assert.ok((await send(first, '16', id, typed)).FechaCumplimiento);
  });
  // An account that was typed for one payment joins no list.
  const { accountBankResponse } = await ask(ana[0], '/api-customer-internal/accounts-bank?accountVyk=1001');
  assert.equal(accountBankResponse.data.length, 2);
  // The cancelled charge stays in the list until the order settles, marked as in process.
  assert.equal((await fundsFor(ana, 'CA'))[0].chargeFICS[0].bitCancelProcess, true);
});

test('a transfer moves money between charges and changes no total, also into a new fund', async () => {
  const [source, , held] = await fundsFor(ana, 'TR-RT');
  const [offer] = (await ask(ana[0], `${fundOrders}/basic-information/opening?accountVyk=1001&transactionType=TR-AP`))
    .openingFundList;
  const send = (path: string, value: number, target: Body, charge: Body = source.chargeFICS[0]) => {
    // An offered fund has no chargeFICS, so the order becomes 0 and the destination type AP; an
    // existing charge gives its number and AD. On the origin's side the type is CA only if the
    // value is exactly all that can be taken out.
    const order = target.chargeFICS ? target.chargeFICS[0].chargeNumber : 0;
    return ask(ana[0], `${fundOrders}/${path}`, 'POST', {
      codePortfolioDestiny: target.vchPortfolioCode,
      codePortfolioOrigin: source.vchPortfolioCode,
      intClientAccount: '1001',
      observation: order,
      orderDestination: order,
      orderOrigin: charge.chargeNumber,
      typeTransferDestination: order ? 'AD' : 'AP',
      typeTransferOrigin: value === charge.cancellationAvailableValue ? 'CA' : 'RT',
      value,
      vchCodTypeDocument: 'C',
    });
  };
  const [first, adding] = source.chargeFICS;
  // Each case meets a different check of transfer(): the same charge twice, a cent below the
  // minimum, a peso left behind, a peso too much, and a charge emptied while an addition is in
  // process. Most only verify, but the last applies, and it has to be refused in the same form.
  const refusals: [reason: RegExp, answer: Body][] = [
    [/mismo/, await send('verify-transfer', 60_000, source)],
    [/mínimo permitido/, await send('verify-transfer', 49_999.99, held)],
    [/saldo mínimo/, await send('verify-transfer', first.cancellationAvailableValue - 1, held)],
    [/insuficiente/i, await send('verify-transfer', first.cancellationAvailableValue + 1, held)],
    [/adición/, await send('apply-transfer', adding.cancellationAvailableValue, held, adding)],
  ];
  for (const [reason, { factible, respuesta }] of refusals) {
    assert.equal(factible, false);
    assert.match(respuesta, reason);
  }
  // Verifying a valid transfer answers that it can be done and must not record it, hence no orders
  // afterwards.
  assert.equal((await send('verify-transfer', 60_000.5, held)).factible, true);
  assert.equal(sandbox.bank.orders.length, 0);

  await expectChange(ask, ana, {}, async () => {
    assert.ok((await send('apply-transfer', 60_000.5, held)).operacionResponseDestino.FechaCumplimiento);
    // Read again, because the first transfer has lowered what can be taken out. Sending exactly
    // the new figure empties the charge and so counts as its cancellation.
    const rest = (await fundsFor(ana, 'TR-RT'))[0].chargeFICS[0];
    assert.equal((await send('apply-transfer', rest.cancellationAvailableValue, offer, rest)).factible, true);
  });
  const [left] = await fundsFor(ana, 'TR-RT');
  // A charge with nothing left and an operation still open is what chargeState regards as closing.
  assert.deepEqual([left.chargeFICS[0].amount, left.chargeFICS[0].bitCancelProcess], [0, true]);
  const opened = (await fundsFor(ana, 'TR-AD')).find(({ fund }) => fund === offer.fundName);
  // Subtracting decimals can leave noise far behind the point, as 0.3 - 0.1 gives
  // 0.19999999999999998, so the difference is cut back to cents.
  assert.equal(opened.totalAmount, Number((first.cancellationAvailableValue - 60_000.5).toFixed(2)));
});

const recomposition = '/api-transactions-fpv/recomposition';

/** A pension account as it may be spread anew, and what a client sends for new amounts of its portfolios. */
async function recomposable(username: string, vykAccount: string, type = 'TOTAL') {
  const { accountsRecomposition } = await ask(
    username,
    `${recomposition}/basic-info?balanceCodeType=${type}&accountVyk=${vykAccount}`,
  );
  const [account] = accountsRecomposition;
  const send = (path: string, amounts: Record<string, number | string>) => {
    const total = Object.values(amounts).reduce<number>((sum, amount) => sum + Number(amount), 0);
    return ask(username, `${recomposition}/${path}`, 'POST', {
      accountNumber: account.accountCode,
      alternativesRecomposition: Object.entries(amounts).map(([name, valorRecomposicion]) => {
        // The share in percent of the new total: 200,000 out of 1,000,000 gives 20. Number() is
        // needed because an amount may be passed as text, which goes into the order unchanged.
        const share = (Number(valorRecomposicion) / total) * 100;
        return {
          ...account.alternativesRecomposition.find((held: Body) => held.nombreAlternativaInversion === name),
          valorRecomposicion,
          porcentajeRecomposicion: share,
          porcentajeParticipacion: share,
        };
      }),
      balanceCodeType: type,
      indicatorContributionMinimumBalance: account.indicatorContributionMinimumBalance,
    });
  };
  return {
    account,
    portfolios: account.alternativesRecomposition as Body[],
    validate: (amounts: Record<string, number | string>) => send('end-validation', amounts),
    // Reduces the answer to its status code: 0 for a saved recomposition, 1 for a refused one.
    save: async (amounts: Record<string, number | string>): Promise<number> =>
      (await send('save', amounts)).statusValidationResponse.statusCode,
  };
}

test('a recomposition moves no peso out of the account, and the bank refuses one that does not add up', async () => {
  const { portfolios, validate, save } = await recomposable(...ana);
  const [one, other] = portfolios;
  const [first, second, entered] = [one, other, portfolios.at(-2)].map((held) => held.nombreAlternativaInversion);
  // Counted in cents, as are the sums in rest(), so that adding up amounts can't lose or gain one.
  // If whole is 100_000_000 cents, rest(200_000) gives 800,000 pesos.
  const whole = Math.round((one.saldoTotalPesos + other.saldoTotalPesos) * 100);
  const blocked = other.saldoNoDisponiblePesos;
  // Without blocked money in the second portfolio, the refusal of an amount below it would prove
  // nothing.
  assert.ok(blocked > 0);
  const rest = (...amounts: number[]) =>
    (whole - amounts.reduce((sum, amount) => sum + Math.round(amount * 100), 0)) / 100;
  // Only the first case has a wrong total, by one cent. The others add up and fail for another
  // reason: less than the blocked money of a portfolio, a cent under 50,000 pesos for a newly
  // entered one, and amounts that change nothing.
  const refused: Record<string, number>[] = [
    { [first]: rest(200_000) + 0.01, [second]: 200_000 },
    { [first]: rest(blocked - 0.01), [second]: blocked - 0.01 },
    { [first]: rest(200_000, 49_999.99), [second]: 200_000, [entered]: 49_999.99 },
    { [first]: one.saldoTotalPesos, [second]: other.saldoTotalPesos },
  ];
  await expectChange(ask, ana, {}, async () => {
    for (const amounts of refused) assert.equal(await save(amounts), 1, JSON.stringify(amounts));
    assert.equal((await validate(refused[0]!)).minorTime, undefined);
  });
  assert.equal(sandbox.bank.orders.length, 0);

  // The mirror of the refused cases: the total is right and the entered portfolio gets exactly
  // 50,000. The first amount is sent as text, which must count the same as a number.
  const wanted = { [first]: String(rest(200_000.1, 50_000)), [second]: 200_000.1, [entered]: 50_000 };
  assert.ok((await validate(wanted)).minorTime);
  await expectChange(ask, ana, {}, async () => assert.equal(await save(wanted), 0));
  const after = (await recomposable(...ana)).portfolios;
  for (const [name, amount] of Object.entries(wanted)) {
    const held = after.find(({ nombreAlternativaInversion }) => nombreAlternativaInversion === name);
    assert.equal(held.saldoTotalPesos, Number(amount), name);
  }
  const [movement] = (await ask(ana[0], '/api-movements/pending-fpv')).pendingList;
  // The whole recomposition is a single movement, with one detail for each of the three portfolios
  // it touches.
  assert.deepEqual([movement.operationType, movement.detailList.length], ['RECOMPOSICIÓN', 3]);
});

test('whatever is recomposed, exempt money stays exempt, and an account without it refuses that type', async () => {
  const byTax = async () => {
    const [{ totalBalanceExemptPesos, totalBalanceWithRentContPesos, totalBalanceWithOutRentContPesos }] = await ask(
      ana[0],
      '/api-customer-position/fpv/accounts-alternatives?productCode=1',
    );
    return [totalBalanceExemptPesos, totalBalanceWithRentContPesos, totalBalanceWithOutRentContPesos];
  };
  const before = await byTax();
  const chance = new Chance('recomposition');
  // The remainder by three takes the types in turn, so TOTAL gets 14 of the 40 rounds and the
  // others 13 each. Each round starts from the spread that the one before has left.
  for (let round = 0; round < 40; round++) {
    const { portfolios, save } = await recomposable(...ana, ['TOTAL', 'EXENTO', 'CON_RETENCION'][round % 3]);
    const held = portfolios.filter(({ saldoTotalPesos }) => saldoTotalPesos > 0);
    // Only the available money is dealt out anew, in whole cents; what is blocked has to stay in
    // its portfolio.
    const free = held.reduce((sum, { saldoDisponiblePesos }) => sum + Math.round(saldoDisponiblePesos * 100), 0);
    const parts = chance.parts(free, held.length);
    // A portfolio's new amount is its blocked money plus its part of the free money. With 1,000.00
    // blocked and a part of 2_500 cents it gets 1,025.00.
    const amounts = held.map(({ nombreAlternativaInversion, saldoNoDisponiblePesos }, index): [string, number] => [
      nombreAlternativaInversion,
      (Math.round(saldoNoDisponiblePesos * 100) + parts[index]!) / 100,
    ]);
    assert.equal(await save(Object.fromEntries(amounts)), 0);
    // Checked in every round and not just at the end, so that a failure shows up in the round that
    // caused it.
    assert.deepEqual(sandbox.bank.faults(), []);
    sandbox.today = new Date(sandbox.today.getTime() + 4 * 24 * 3_600_000);
  }
  // However often the money has moved between portfolios, the three totals by tax treatment must
  // be the same as before the first round.
  assert.deepEqual(await byTax(), before);

  // This client's opening has no exempt balance. TOTAL is asked for as well, to show that the
  // refusal concerns the type and not the account.
  const taxed = ['C1020304074', '5009'] as const;
  const { account } = await recomposable(...taxed);
  const validation = (type: string) =>
    ask(taxed[0], `${recomposition}/init-validation?accountNumber=${account.accountCode}&balanceCodeType=${type}`);
  assert.equal((await validation('EXENTO')).severity, 400);
  assert.notEqual((await validation('TOTAL')).severity, 400);
});
