/*
 * Shows what the client has in pensions, by product, by account and portfolio, and with the yields
 * of each portfolio. pensionsOf gathers the accounts for all of these routes, and for other
 * modules too. Balances stay in cents through sums and percentages and turn into pesos last.
 * Percentages come as a list in the order of the amounts given, so each route must keep that order
 * until they are handed out.
 */
import { pesos, shares, sum } from '../books/amounts.ts';
import { pensionAmount, portfolioAmount, type PensionAccount, type PensionPortfolio } from '../books/holdings.ts';
import { contingentTax, pensionProducts, portfolioYields } from '../books/market.ts';
import { refusal, type Call, type Route } from '../contract.ts';

/** The pension fund knows the client, not the investment account. */
export const pensionsOf = ({ bank, username }: Pick<Call, 'bank' | 'username'>): PensionAccount[] =>
  bank.accounts(username).flatMap(({ holdings }) => holdings.pensions);

/** A balance by its tax treatment. */
function taxes(portfolios: PensionPortfolio[]) {
  const total = (field: 'exempt' | 'retained' | 'free') => sum(portfolios.map((portfolio) => portfolio[field].amount));
  // The contingent tax is worked out for each portfolio and then added up, so the account's figure
  // agrees with those of its portfolios. Called with a single portfolio, the function gives the
  // same fields for that one.
  return {
    totalBalanceExemptPesos: pesos(total('exempt')),
    totalBalanceWithRentContPesos: pesos(total('retained')),
    totalBalanceWithOutRentContPesos: pesos(total('free')),
    levelRetentionBalance: pesos(sum(portfolios.map(({ retained }) => contingentTax(retained.amount)))),
  };
}

/**
 * The percentage comes from outside because it depends on the client's other accounts; those of
 * the portfolios depend on this account alone and are worked out here.
 */
function accountRecord(account: PensionAccount, percentage: number) {
  const { code, name } = account;
  // Empty portfolios go before the percentages are made, so that both lists have the same places.
  const portfolios = account.portfolios.filter((portfolio) => portfolioAmount(portfolio) > 0);
  const percentages = shares(portfolios.map(portfolioAmount));
  return {
    accountName: name,
    accountCode: code,
    accountNumber: code,
    balance: pesos(pensionAmount(account)),
    percentage,
    ...taxes(portfolios),
    alternatives: portfolios.map((portfolio, index) => ({
      name: portfolio.name,
      balance: pesos(portfolioAmount(portfolio)),
      percentage: percentages[index],
      ...taxes([portfolio]),
    })),
  };
}

const root = '/api-customer-position/fpv';

export const pensionPosition: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/products`,
    answer: (call) => {
      const held = pensionProducts
        .map(({ code, name }) => {
          const accounts = pensionsOf(call).filter(({ productCode }) => productCode === code);
          // The sum is kept in cents under its own name for the filter and the percentages.
          return { productCode: code, product: name, cents: sum(accounts.map(pensionAmount)) };
        })
        .filter(({ cents }) => cents > 0);
      // Products without money are gone by now, so these places match the rows that are sent.
      const percentages = shares(held.map(({ cents }) => cents));
      // Takes the cents out of the row, so that only the converted balance is sent.
      const data = held.map(({ cents, ...product }, index) => ({
        ...product,
        balance: pesos(cents),
        percentage: percentages[index],
      }));
      return { body: { fundAlternatives: { data } } };
    },
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/accounts-alternatives`,
    query: { productCode: 'text' },
    answer: (call) => {
      const accounts = pensionsOf(call);
      // Covers the accounts of all products, so a percentage is a part of the client's whole
      // pension savings and those of one product need not make up the whole.
      const percentages = shares(accounts.map(pensionAmount));
      // Records are made before the product is filtered. With accounts of products A, B and A, the
      // third keeps its own percentage; filtering first would give it that of the second.
      return {
        body: accounts
          .map((account, index) => ({ account, record: accountRecord(account, percentages[index]!) }))
          .filter(({ account }) => account.productCode === call.query.productCode)
          .map(({ record }) => record),
      };
    },
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-profitability',
    query: { accountFpv: 'text' },
    answer: (call) => {
      const account = pensionsOf(call).find(({ code }) => code === call.query.accountFpv);
      if (!account) return refusal('QOR00001');
      // A portfolio that the client has just entered has no row yet.
      const rows = account.portfolios.filter(({ name }) => portfolioYields[name]);
      return {
        body: rows.map(({ name }) => {
          // The yields are told apart by position alone, so their order here must match the
          // table's.
          const [last7Days, lastMonth, lastSixMonths, runningYear, lastYear] = portfolioYields[name]!;
          return { name, last7Days, lastMonth, lastSixMonths, runningYear, lastYear };
        }),
      };
    },
  },
];
