/*
 * Shows what an account holds in funds, with the share of each fund, its yields and its charges.
 * The holdings are first narrowed by withMoney, and the percentages are then worked out over that
 * narrowed list. Each record gets its percentage by index, so both steps must keep the same list
 * in the same order.
 */
import { pesos, shares, sum } from '../books/amounts.ts';
import { fundAmount, withMoney, type Charge, type FundHolding } from '../books/holdings.ts';
import type { Fund } from '../books/market.ts';
import { aboutAccount, type Route } from '../contract.ts';

/** Effective yearly rates as the bank prints them, with the nominal ones that pay out every month. */
function profitability(yields: NonNullable<Fund['yields']>) {
  // The yearly rate is turned into its monthly equivalent and multiplied by 12, in percent with
  // two decimals: an effective 12.68 gives a nominal 12.
  const nominal = yields.map((rate) => Number((1200 * ((1 + rate / 100) ** (1 / 12) - 1)).toFixed(2)));
  // The names follow the order of the yields; moving one would put a rate under the wrong period.
  const names = ['UltMes', 'Ult6Mes', 'Ult12Mes', 'ACorrido'];
  return Object.fromEntries(
    names.flatMap((name, index) => [
      [`efectiva${name}`, yields[index]],
      [`nominal${name}`, nominal[index]],
    ]),
  );
}

/** What a charge would bring on the exchange. */
const marketValue = ({ amount }: Charge, { traded }: Fund) => (traded ? Math.round(amount * traded) : 0);

const fundRecord = (holding: FundHolding, percentage: number) => {
  const { fund, charges } = holding;
  // For a fund that isn't traded the total market value is null, while its charges show 0. Without
  // yields the profitability field is left out altogether, and empty charges get no row. Units are
  // pesos divided by the unit value, to six decimals: 1000000 at 15000 gives 66.666667.
  return {
    fund: fund.name,
    fundType: fund.type,
    totalAmount: pesos(fundAmount(holding)),
    percentage,
    unitValue: fund.unitValue,
    totalAmountMarketValue: fund.traded ? pesos(sum(charges.map((charge) => marketValue(charge, fund)))) : null,
    ...(fund.yields && { profitabilityInvestmentFund: profitability(fund.yields) }),
    chargeInvestmentFunds: charges
      .filter(({ amount }) => amount > 0)
      .map((charge) => ({
        chargeNumber: charge.number,
        marketValue: pesos(marketValue(charge, fund)),
        unitValue: fund.unitValue,
        unitesNumber: Number((pesos(charge.amount) / fund.unitValue).toFixed(6)),
        amount: pesos(charge.amount),
        dateExpiration: charge.expires,
      })),
  };
};

export const fundPosition: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-customer-position/commissioner/investment-fund',
    query: { startDate: 'day', endDate: 'day', accountVyk: 'text' },
    answer: aboutAccount(({ holdings }) => {
      const funds = withMoney(holdings.funds);
      const percentages = shares(funds.map(fundAmount));
      return {
        informationFunds: { data: funds.map((holding, index) => fundRecord(holding, percentages[index]!)) },
        disclaimerValuation: { data: [{ nombre: 'Valores de unidad al cierre del día anterior.' }] },
        disclaimerProfitability: { data: [{ nombre: 'La rentabilidad pasada no garantiza la futura.' }] },
        disclaimerBalance: { data: [] },
      };
    }),
  },
];
