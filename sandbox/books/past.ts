import { sum } from './amounts.ts';
import { addDays, nextWorkday, spread, type Day } from './days.ts';
import type { Charge, Holdings, PensionAccount, PensionPortfolio, Pot } from './holdings.ts';
import { place, pots, taxParts, type Operation, type Payee } from './ledger.ts';

const payee: Payee = { bank: 'BANCO DE LA SABANA', number: '4870012345', type: 'AHORROS' };

/** An operation of the past. Where only one place of the account is named, the other one is a bank. */
function past(type: string, day: Day, moves: Operation['moves'], more: Partial<Operation> = {}): Operation {
  const rest = -sum(Object.values(moves));
  return { type, day, settles: day, moves: { ...moves, ...(rest && { 'other bank': rest }) }, ...more };
}

/** Additions and withdrawals from the last day of the window to its first, and what the fund has earned in it. */
function ofCharge({ number, amount }: Charge, count: number, today: Day): Operation[] {
  const pot = place.charge(number);
  const transactions = Array.from({ length: count }, (_, index) => {
    const day = spread(today, index, count);
    const value = Math.round(amount / (30 + 7 * index));
    return index % 3 === 1 ? past('RETIRO', day, { [pot]: -value }, { payee }) : past('ADICION', day, { [pot]: value });
  });
  const yields = [5, 35, 65].flatMap((days) => {
    const value = Math.round(amount * 0.007);
    const tax = Math.round(value * 0.07);
    const day = addDays(today, -days);
    return [
      past('RENDIMIENTOS', day, { [pot]: value, market: -value }),
      past('RETEFUENTE', day, { [pot]: -tax, 'tax office': tax }),
    ];
  });
  return [...transactions, ...yields];
}

/** A contribution today and a withdrawal on the window's first day, of every part that holds something. */
function ofPortfolio(account: string, portfolio: PensionPortfolio, today: Day): Operation[] {
  const parts = taxParts.map((part): [string, number] => [
    place.portfolio(account, portfolio.name, part),
    Math.round(portfolio[part].amount / 12),
  ]);
  const out = parts.map(([pot, value]): [string, number] => [pot, -value]);
  const tax = Math.round(portfolio.retained.amount * 0.006);
  return [
    past('APORTE', spread(today, 0, 2), Object.fromEntries(parts)),
    past(
      'RETIRO',
      spread(today, 1, 2),
      { ...Object.fromEntries(out), [place.withheld(portfolio.name)]: tax },
      { payee },
    ),
  ];
}

/** Money that comes and goes, more of it than fits on one screen. */
function ofCash({ amount }: Pot, today: Day): Operation[] {
  const kinds = [
    { type: 'CONSIGNACIÓN', detail: 'Consignación desde Banco de la Sabana', sign: 1 },
    { type: 'COMPRA', detail: 'Compra de títulos de renta fija', sign: -1 },
    { type: '', detail: 'Abono de intereses', sign: 1 },
    { type: 'RETIRO', detail: 'Giro a cuenta bancaria inscrita', sign: -1 },
  ];
  return Array.from({ length: amount ? 12 : 0 }, (_, index) => {
    const { type, detail, sign } = kinds[index % kinds.length]!;
    const value = sign * Math.round(amount / (15 + index));
    const gmf = type === 'RETIRO' ? Math.round(-value * 0.004) : 0;
    return past(type, spread(today, index, 12), { [place.cash]: value - gmf, gmf }, { detail });
  });
}

const ofCurrency = ({ code, amount }: Holdings['currencies'][number], today: Day): Operation[] =>
  Array.from({ length: 6 }, (_, index) => {
    const value = (index % 2 ? -1 : 1) * Math.round(amount / (8 + index));
    return past(value < 0 ? 'VENTA' : 'COMPRA', spread(today, index, 6), { [place.currency(code)]: value });
  });

/** Ordered yesterday and still in process: money out of a fund's first charge, into its second, and a closed one. */
function openInFund(charges: Charge[], today: Day): Operation[] {
  const value = Math.round((charges[0]?.amount ?? 0) / 50);
  const day = addDays(today, -1);
  const settles = nextWorkday(today);
  return charges.slice(0, 3).map(({ number }, index) => {
    const type = ['RETIRO', 'ADICION', 'CANCELACION'][index]!;
    const pot = place.charge(number);
    return type === 'ADICION'
      ? past(type, day, { [pot]: value }, { settles })
      : past(type, day, { [pot]: -value }, { settles, payee });
  });
}

/** Still in process: a withdrawal from two portfolios of an account, and money that changes between them. */
function openInPension({ code, portfolios }: PensionAccount, today: Day): Operation[] {
  const [one, other] = portfolios;
  if (!one || !other) return [];
  const pot = (name: string) => place.portfolio(code, name, 'exempt');
  const settles = nextWorkday(today);
  const value = Math.round(one.exempt.amount / 40);
  const detail = 'Retiro parcial a cuenta bancaria';
  return [
    past('RETIRO', today, { [pot(one.name)]: -value, [pot(other.name)]: -value }, { settles, detail, payee }),
    past(
      'RECOMPOSICIÓN',
      today,
      { [pot(one.name)]: -value, [pot(other.name)]: value },
      { settles, detail: 'Recomposición de portafolios' },
    ),
  ];
}

/** All that has happened to an account up to today. In the end every pot holds what it does hold. */
export function pastOf(holdings: Holdings, today: Day): Operation[] {
  const { funds, pensions, cash, currencies } = holdings;
  const charges = funds.flatMap((fund) => fund.charges);
  const operations = [
    // Every fourth charge has earned something and seen no transaction.
    ...charges
      .filter(({ amount }) => amount > 0)
      .flatMap((charge, index) => ofCharge(charge, index % 4 === 2 ? 0 : 2 + (index % 4) * 3, today)),
    ...pensions.flatMap(({ code, portfolios }) => portfolios.flatMap((held) => ofPortfolio(code, held, today))),
    ...ofCash(cash, today),
    ...currencies.flatMap((currency) => ofCurrency(currency, today)),
    ...openInFund(funds[0]?.charges ?? [], today),
    ...pensions.slice(0, 1).flatMap((account) => openInPension(account, today)),
  ];
  const first = [...pots(holdings)].map(([name, { amount }]) =>
    past('APERTURA', addDays(today, -400), {
      [name]: amount - sum(operations.map(({ moves }) => moves[name] ?? 0)),
    }),
  );
  return [...first, ...operations];
}
