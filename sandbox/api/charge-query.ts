import { pesos, sum } from '../books/amounts.ts';
import { nextWorkday, type Day } from '../books/days.ts';
import type { FundHolding } from '../books/holdings.ts';
import type { Books } from '../books/ledger.ts';
import { DAILY_MAXIMUM, PERMANENCE } from '../books/market.ts';
import { chargeState } from '../books/withdrawal.ts';
import { aboutAccount, demand, type Route } from '../contract.ts';

/** Additions, withdrawals, cancellations, and the two sides of a transfer. */
const types = ['AD', 'RT', 'CA', 'TR-AD', 'TR-RT'];

function fundRecord(books: Books, { fund, charges }: FundHolding, today: Day) {
  const states = charges.map((charge) => ({ charge, ...chargeState(books, charge.number, today) }));
  const shown = states.filter(({ charge, isClosing }) => charge.amount > 0 || isClosing);
  return {
    fund: fund.name,
    fundType: fund.type,
    fundAccount: fund.account,
    fundFather: fund.father,
    vchPortfolioCode: fund.code,
    minimumAmount: pesos(fund.minimum),
    closingTime: fund.closingTime,
    effectivenessDate: `${nextWorkday(today)}T00:00:00Z`,
    bankEntities: ['23'],
    totalAmount: pesos(sum(charges.map(({ amount }) => amount))),
    totalWithdrawalAvailable: pesos(sum(states.map(({ available }) => available))),
    totalCancellationAvailable: pesos(sum(states.map(({ cancellable }) => cancellable))),
    profitabilityFICS: { last30Days: fund.yields?.[0] },
    chargeFICS: shown.map(({ charge, available, cancellable, isAdding, isClosing }) => ({
      chargeNumber: charge.number,
      amount: pesos(charge.amount),
      totalAmount: pesos(charge.amount),
      withdrawalAvailableValue: pesos(available),
      cancellationAvailableValue: pesos(cancellable),
      balanceBlockPermanence: pesos(Math.min(charge.amount, PERMANENCE)),
      bitAdditionProcess: isAdding,
      bitCancelProcess: isClosing,
    })),
  };
}

export const chargeQuery: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-customer-position/commissioner/charge-query',
    query: { startDate: 'day', endDate: 'day', accountVyk: 'text', transactionType: 'text' },
    answer: aboutAccount((account, { bank, query }) => {
      demand(types.includes(query.transactionType!), `query.transactionType is none of ${types.join(', ')}`);
      // Closed funds take money, and give none back before their end.
      const isOffered = ({ fund }: FundHolding) =>
        fund.type === 'FONDO ABIERTO' || query.transactionType!.endsWith('AD');
      return {
        consultationDate: query.endDate,
        maximumAmount: pesos(DAILY_MAXIMUM),
        chargeQueryFICResponse: {
          data: account.holdings.funds.filter(isOffered).map((held) => fundRecord(account, held, bank.today)),
        },
      };
    }),
  },
];
