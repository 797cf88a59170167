/*
 * Reports the movements in the charges of an account's funds, with settled operations on one route
 * and those still in process on the other. Both read the same ledger, in which each operation maps
 * places to signed amounts, and place.charge turns a charge number into the key. An operation that
 * touches two charges therefore shows up under both, each time with that charge's own amount.
 */
import { pesos, sum } from '../books/amounts.ts';
import type { Charge, FundHolding } from '../books/holdings.ts';
import { inProcess, place, type Operation } from '../books/ledger.ts';
import { aboutAccount, asked, type Route } from '../contract.ts';

const root = '/api-movements';

/** What the fund has earned and what the tax office took of it: told as sums, not as movements. */
const EARNED = 'RENDIMIENTOS';
const WITHHELD = 'RETEFUENTE';

function chargeRecord({ number }: Charge, { unitValue }: FundHolding['fund'], operations: Operation[]) {
  // An operation that doesn't touch this charge has no entry for it and counts as 0, which the
  // next line filters out.
  const amount = ({ moves }: Operation) => moves[place.charge(number)] ?? 0;
  const own = operations.filter((operation) => amount(operation) !== 0);
  // The sign is dropped after adding up, so withdrawals of -300 and -200 are told as 500.
  const total = (counts: (operation: Operation) => boolean) => Math.abs(sum(own.filter(counts).map(amount)));
  // Earnings and withheld tax have totals of their own, and must stay out of additions,
  // withdrawals and the list of movements.
  const isTransaction = ({ type }: Operation) => type !== EARNED && type !== WITHHELD;
  // A movement's value keeps its sign but its units don't: -50000 pesos at a unit value of 12500
  // gives 4 units. The detail falls back to the payee's bank, then to an empty text.
  return {
    chargeId: number,
    additionsTotal: pesos(total((operation) => isTransaction(operation) && amount(operation) > 0)),
    withdrawalsTotal: pesos(total((operation) => isTransaction(operation) && amount(operation) < 0)),
    periodPerformance: pesos(total(({ type }) => type === EARNED)),
    periodRetefuente: pesos(total(({ type }) => type === WITHHELD)),
    movementsCharges: own.filter(isTransaction).map((operation) => ({
      date: operation.day,
      transaction: operation.type,
      detail: operation.detail ?? operation.payee?.bank ?? '',
      value: pesos(amount(operation)),
      unitValue,
      unitsNumber: Number((pesos(Math.abs(amount(operation))) / unitValue).toFixed(6)),
    })),
  };
}

export const fundMovements: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/investment-fund`,
    query: { accountVyk: 'text', startDate: 'day', endDate: 'day' },
    answer: aboutAccount(({ holdings, ledger }, call) => {
      const today = call.bank.today;
      // Settlement decides whether an operation is listed at all, but the period is matched
      // against its own day. Days are ISO texts, so comparing them as text follows the calendar.
      const settled = asked(
        call,
        ledger.filter(({ settles }) => settles <= today),
        ({ day }) => day,
      );
      // Charges without operations in the period stay in the answer, with an empty list of
      // movements.
      const data = holdings.funds.map(({ fund, charges }) => ({
        fundName: fund.name,
        charges: charges.map((charge) => chargeRecord(charge, fund, settled)),
      }));
      return { transactionsInvestmentFund: { data } };
    }),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/pending-fic`,
    query: { accountVyk: 'text' },
    answer: aboutAccount(({ holdings, ledger }, { bank }) => {
      // Each charge is paired with its fund, since an operation knows only charge numbers.
      const charges = holdings.funds.flatMap(({ fund, charges }) => charges.map(({ number }) => ({ number, fund })));
      // The filter drops charges with no amount, which is why the value can be read afterwards
      // without a fallback.
      return {
        pendingMovementsList: inProcess(ledger, bank.today).flatMap(({ type, day, settles, moves }) =>
          charges
            .filter(({ number }) => moves[place.charge(number)])
            .map(({ number, fund }) => ({
              charge: number,
              date: day,
              transaction: type,
              value: pesos(moves[place.charge(number)]!),
              fund: fund.name,
              status: 'En proceso',
              effectiveDate: `${settles}T00:00:00`,
            })),
        ),
      };
    }),
  },
];
