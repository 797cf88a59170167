import { sum } from './amounts.ts';
import { addDays, type Day } from './days.ts';
import type { Holdings, Pot } from './holdings.ts';
import type { Fund } from './market.ts';

/** The bank account that money goes to. */
export interface Payee {
  bank: string;
  number: string;
  type: string;
}

/**
 * One operation. What leaves one place arrives at others, so its moves add up to nothing. A place is one of the
 * account's pots, or any other name: there the money has left the account, or comes from.
 */
export interface Operation {
  /** As the bank names it to the client. */
  type: string;
  detail?: string;
  day: Day;
  /** In process until this day. */
  settles: Day;
  moves: Record<string, number>;
  payee?: Payee;
  /** Taken out of the pension fund through the app, which has a maximum a day. */
  isClaim?: boolean;
  /** A charge that begins with this operation. */
  opens?: { fund: Fund; charge: string };
  /** Portfolios that a pension account enters with this operation. */
  enters?: { account: string; names: string[] };
}

/** An account's holdings, and all that has ever happened to its pots. */
export interface Books {
  /** The number of the account. */
  account: string;
  holdings: Holdings;
  ledger: Operation[];
}

export const taxParts = ['exempt', 'retained', 'free'] as const;

export const place = {
  charge: (number: string) => `charge ${number}`,
  /** A part of a portfolio, or the start of the names of all its parts. */
  portfolio: (account: string, name: string, part = '') => `pension ${account}, ${name}: ${part}`,
  /** What the tax office gets when money leaves a portfolio. */
  withheld: (portfolio: string) => `tax office, ${portfolio}`,
  cash: 'cash',
  currency: (code: string) => `currency ${code}`,
};

/** The account's pots by their place. */
export function pots({ funds, pensions, cash, currencies }: Holdings): Map<string, Pot> {
  return new Map<string, Pot>([
    ...funds.flatMap(({ charges }) => charges).map((charge) => [place.charge(charge.number), charge] as const),
    ...pensions.flatMap(({ code, portfolios }) =>
      portfolios.flatMap((portfolio) =>
        taxParts.map((part) => [place.portfolio(code, portfolio.name, part), portfolio[part]] as const),
      ),
    ),
    [place.cash, cash],
    ...currencies.map((currency) => [place.currency(currency.code), currency] as const),
  ]);
}

function openCharge({ funds }: Holdings, { fund, charge }: NonNullable<Operation['opens']>, day: Day): void {
  let holding = funds.find((held) => held.fund === fund);
  if (!holding) funds.push((holding = { fund, charges: [] }));
  holding.charges.push({ number: charge, amount: 0, expires: addDays(day, 365) });
}

function enterPortfolios({ pensions }: Holdings, { account, names }: NonNullable<Operation['enters']>): void {
  const pot = () => ({ amount: 0 });
  pensions
    .find(({ code }) => code === account)
    ?.portfolios.push(...names.map((name) => ({ name, exempt: pot(), retained: pot(), free: pot() })));
}

/** Carries an operation out and writes it down. */
export function post({ holdings, ledger }: Books, operation: Operation): void {
  if (operation.opens) openCharge(holdings, operation.opens, operation.day);
  if (operation.enters) enterPortfolios(holdings, operation.enters);
  const known = pots(holdings);
  for (const [name, amount] of Object.entries(operation.moves)) {
    const pot = known.get(name);
    if (pot) pot.amount += amount;
  }
  ledger.push(operation);
}

/** What is not settled yet, the newest first. */
export const inProcess = (ledger: Operation[], today: Day): Operation[] =>
  ledger.filter(({ settles }) => settles > today).reverse();

/** What an operation has moved at the places whose names start so. */
export const moved = ({ moves }: Operation, start: string): number =>
  sum(
    Object.entries(moves)
      .filter(([name]) => name.startsWith(start))
      .map(([, amount]) => amount),
  );

/** Where the books don't balance: money that appeared or vanished, and pots that hold another amount than they should. */
export function faults({ holdings, ledger }: Books): string[] {
  const unbalanced = ledger
    .filter(({ moves }) => sum(Object.values(moves)) !== 0 || !Object.values(moves).every(Number.isSafeInteger))
    .map(({ type, day, moves }) => `${type} of ${day} doesn't add up: ${JSON.stringify(moves)}`);
  const written = new Map<string, number>();
  for (const [name, amount] of ledger.flatMap(({ moves }) => Object.entries(moves))) {
    written.set(name, (written.get(name) ?? 0) + amount);
  }
  const wrong = [...pots(holdings)]
    .filter(([name, { amount }]) => amount < 0 || amount !== (written.get(name) ?? 0))
    .map(([name, { amount }]) => `${name} holds ${amount} where ${written.get(name) ?? 0} is written`);
  return [...unbalanced, ...wrong];
}
