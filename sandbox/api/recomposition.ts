/*
 * Shows clients how each pension account is spread over the portfolios and takes their order for a
 * new spread. The two reading routes build on accountRecord, which sets balances and percentages
 * side by side. The two routes that receive a new spread share check, which gives back either an
 * operation or, as text, the reason for a refusal. The end-validation route drops the operation;
 * save runs the same check again, so it needs no earlier call, and hands the result to
 * bank.carryOut.
 */
import { cents, pesos, shares, sum } from '../books/amounts.ts';
import { pensionAmount, type PensionAccount } from '../books/holdings.ts';
import { CLOSING_TIME, isClosed, isOpenToAll, portfolioCode, portfolios } from '../books/market.ts';
import { balance, balanceTypes, recompose } from '../books/recomposition.ts';
import { aboutAccount, demand, refusal, type Call, type Route, type Shape } from '../contract.ts';
import type { Account } from '../bank.ts';
import { isClaiming, pensionOf } from './pension-withdrawal.ts';

const root = '/api-transactions-fpv/recomposition';

/** Comes with every account and goes back as it came. */
const INDICATOR = 'N';

/** What can't be moved in percent, rounded up: whoever keeps that much keeps enough. It is never more than there is. */
const fixedShare = (amount: number, total: number, share: number) =>
  total ? Math.min(share, Math.ceil((amount / total) * 10000) / 100) : 0;

function accountRecord({ bank }: Call, account: Account, pension: PensionAccount, type: string) {
  // An empty portfolio stays in the list if it is open to all; one that holds money stays even
  // when it is closed. The filter has to come before the percentages, which are matched to the
  // portfolios by position.
  const states = portfolios
    .map((portfolio) => ({ portfolio, ...balance(account, pension, portfolio.name, type, bank.today) }))
    .filter(({ portfolio, amount }) => amount > 0 || isOpenToAll(portfolio.name));
  const percentages = shares(states.map(({ amount }) => amount));
  const total = sum(states.map(({ amount }) => amount));
  // Money in a closed portfolio counts towards totalBalance but not towards availableBalance,
  // though its own row still tells what is available in it.
  return {
    accountCode: pension.code,
    accountName: pension.name,
    totalBalance: pesos(total),
    availableBalance: pesos(sum(states.map(({ portfolio, available }) => (isClosed(portfolio.name) ? 0 : available)))),
    indicatorContributionMinimumBalance: INDICATOR,
    alternativesRecomposition: states.map(({ portfolio, amount, available, unavailable }, index) => {
      const share = percentages[index]!;
      // With 1 of 3 held back, 33.33… is rounded up to 33.34; a share of 33.33 caps that, and
      // nothing is left to move.
      const fixed = fixedShare(unavailable, total, share);
      // toFixed takes off the noise of the subtraction: 0.3 - 0.1 gives 0.19999999999999998 and
      // goes out as 0.2. The three zeros at the end are the fields in which check later reads the
      // client's new figures.
      return {
        codigoAlternativaInversion: portfolioCode(portfolio.name),
        codigoTipoAlternativa: isClosed(portfolio.name) ? 'C' : 'A',
        nombreAlternativaInversion: portfolio.name,
        saldoTotalPesos: pesos(amount),
        saldoTotalPorcentual: share,
        saldoDisponiblePesos: pesos(available),
        saldoDisponiblePorcentual: Number((share - fixed).toFixed(2)),
        saldoNoDisponiblePesos: pesos(unavailable),
        saldoNoDisponiblePorcentual: fixed,
        minimumAmount: pesos(portfolio.minimum),
        profitability: portfolio.yield,
        risk: portfolio.risk,
        enable: !isClosed(portfolio.name),
        valorRecomposicion: 0,
        porcentajeRecomposicion: 0,
        porcentajeParticipacion: 0,
      };
    }),
  };
}

/**
 * The rows come back under the names that accountRecord gives them, so a field renamed there has
 * to be renamed here too. check passes valorRecomposicion through Number before it counts in
 * cents.
 */
const distribution: Shape = {
  accountNumber: 'text',
  alternativesRecomposition: [
    {
      codigoAlternativaInversion: 'text',
      codigoTipoAlternativa: 'text',
      nombreAlternativaInversion: 'text',
      saldoTotalPesos: 'number',
      saldoTotalPorcentual: 'number',
      saldoDisponiblePesos: 'number',
      saldoDisponiblePorcentual: 'number',
      saldoNoDisponiblePesos: 'number',
      saldoNoDisponiblePorcentual: 'number',
      minimumAmount: 'number',
      profitability: 'number',
      risk: 'text',
      enable: 'flag',
      valorRecomposicion: 'figure',
      porcentajeRecomposicion: 'number',
      porcentajeParticipacion: 'number',
      'urlBrochure?': 'text',
    },
  ],
  balanceCodeType: 'text',
  indicatorContributionMinimumBalance: 'text',
};

/** What both requests with a new distribution check; the operation, or why the bank refuses it. */
function check(call: Call) {
  // A request that fails a demand gets no further. What the bank refuses comes back as text
  // instead, and the callers tell it from an operation by its type.
  const { bank, body } = call;
  const { account, pension } = pensionOf(call, body.accountNumber);
  const wanted: Call['body'][] = body.alternativesRecomposition;
  demand(balanceTypes[body.balanceCodeType], `${body.balanceCodeType} is no type of balance`);
  demand(body.indicatorContributionMinimumBalance === INDICATOR, 'the indicator is not the one of the account');
  for (const { nombreAlternativaInversion: name, ...portfolio } of wanted) {
    demand(portfolio.codigoAlternativaInversion === portfolioCode(name), `the code is not the one of ${name}`);
    demand(portfolio.porcentajeParticipacion === portfolio.porcentajeRecomposicion, `${name} has two new shares`);
  }
  const share = sum(wanted.map(({ porcentajeRecomposicion }) => porcentajeRecomposicion));
  // Sums of decimals can miss 100 by a rounding error, hence the margin: 100.00000000000001
  // passes, 99.98 does not.
  demand(Math.abs(share - 100) < 0.01, `the shares add up to ${share}`);
  if (account.statusCustomer !== 'ACTIVO') return 'Transacciones deshabilitadas';
  if (isClaiming(call)) return 'Tiene un retiro en proceso';
  // From here on the amounts in pesos decide what moves, by the name of the portfolio; the
  // percentages have served for the checks above.
  const amounts = Object.fromEntries(
    wanted.map((item) => [item.nombreAlternativaInversion, cents(Number(item.valorRecomposicion))]),
  );
  return recompose(account, { account: pension, type: body.balanceCodeType, amounts }, bank.today);
}

export const recomposition: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/basic-info`,
    query: { balanceCodeType: 'text', accountVyk: 'text' },
    answer: aboutAccount((_, call) => {
      const type = call.query.balanceCodeType!;
      demand(balanceTypes[type], `${type} is no type of balance`);
      const accounts = call.bank.accounts(call.username);
      // The total takes in every pension account whatever the type of balance, while each record
      // is worked out for the type asked for. Records that come to nothing are left out, so the
      // rows may add up to less than the total.
      return {
        totalBalance: pesos(sum(accounts.flatMap(({ holdings }) => holdings.pensions).map(pensionAmount))),
        accountsRecomposition: accounts
          .flatMap((account) => account.holdings.pensions.map((pension) => accountRecord(call, account, pension, type)))
          .filter(({ totalBalance }) => totalBalance > 0),
      };
    }),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/init-validation`,
    query: { accountNumber: 'text', balanceCodeType: 'text' },
    answer: (call) => {
      const { accountNumber = '', balanceCodeType = '' } = call.query;
      demand(balanceTypes[balanceCodeType], `${balanceCodeType} is no type of balance`);
      const { account, pension } = pensionOf(call, accountNumber);
      // The same figure decides here as in the list of basic-info: an account that is listed there
      // for this type gets 200, one that is left out gets 400. Both are values in the body.
      const { totalBalance } = accountRecord(call, account, pension, balanceCodeType);
      return { body: { severity: totalBalance > 0 ? 200 : 400 } };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/end-validation`,
    body: distribution,
    // Every refusal gets the same code here; the reason itself reaches the client through save.
    answer: (call) => (typeof check(call) === 'string' ? refusal('QOR00082') : { body: { minorTime: CLOSING_TIME } }),
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/save`,
    body: distribution,
    answer: (call) => {
      const { bank, body } = call;
      const done = check(call);
      if (typeof done === 'string') {
        return { body: { statusValidationResponse: { statusCode: 1, statusDescription: done } } };
      }
      // check gives back the operation without its account, so the account is looked up again by
      // the same number.
      bank.carryOut(pensionOf(call, body.accountNumber).account, done);
      return { body: { statusValidationResponse: { statusCode: 0, statusDescription: 'Recomposición registrada' } } };
    },
  },
];
