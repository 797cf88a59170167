/*
 * Moves money between the portfolios of one pension account without changing its tax treatment.
 * The wanted balances are compared with the held ones and checked; then what leaves some
 * portfolios passes through a pool, kept by tax part, into the others. The result is one operation
 * whose moves cancel out, or a refusal as text; the ledger is only read.
 */
import { sum } from './amounts.ts';
import { nextWorkday, type Day } from './days.ts';
import type { PensionAccount } from './holdings.ts';
import { place, taxParts, type Books, type Operation } from './ledger.ts';
import { isClosed, isOpenToAll, portfolios } from './market.ts';
import { portfolioState } from './pension.ts';

/** What may be spread anew: a part of the money by its tax treatment, or all of it. */
export const balanceTypes: Record<string, readonly (typeof taxParts)[number][]> = {
  CON_RETENCION: ['retained'],
  SIN_RETENCION: ['free'],
  EXENTO: ['exempt'],
  TOTAL: taxParts,
};

/** What an account has in a portfolio of one type of balance: nothing, if it doesn't hold the portfolio. */
export function balance(books: Books, account: PensionAccount, name: string, type: string, today: Day) {
  const parts = balanceTypes[type]!;
  const held = account.portfolios.find((portfolio) => portfolio.name === name);
  const state = held && portfolioState(books, account.code, held, today);
  const amount = held ? sum(parts.map((part) => held[part].amount)) : 0;
  const available = state ? sum(parts.map((part) => state.parts[part])) : 0;
  return { amount, available, unavailable: amount - available };
}

/**
 * The amounts are targets for this type of balance, not differences; a portfolio left out keeps
 * what it has.
 */
export interface Distribution {
  account: PensionAccount;
  type: string;
  /** The new amounts in cents of the portfolios that change. */
  amounts: Record<string, number>;
}

/** Spreads money anew over portfolios, or says why the bank refuses that. What was exempt stays exempt, and so on. */
export function recompose(books: Books, { account, type, amounts }: Distribution, today: Day): Operation | string {
  const changes = Object.entries(amounts).map(([name, wanted]) => {
    const { amount, unavailable } = balance(books, account, name, type, today);
    return { name, wanted, held: amount, unavailable, change: wanted - amount };
  });
  // An empty request ends here too, as every() is true of an empty list.
  if (changes.every(({ change }) => change === 0)) return 'Ningún portafolio cambia';
  for (const { name, wanted, held, unavailable } of changes) {
    if (!Number.isSafeInteger(wanted) || wanted < 0) return `Valor inválido en ${name}`;
    // Of 500 with 200 still arriving, at least 200 has to stay. This also ensures that the parts
    // drawn on below cover the whole decrease.
    if (wanted < unavailable) return `El saldo no disponible de ${name} no se puede mover`;
    // Held means held in the chosen type of balance, so exempt money alone doesn't count under
    // SIN_RETENCION. The collector may grow where it is held, but can't be entered.
    if (isClosed(name) || (held === 0 && !isOpenToAll(name))) return `El portafolio ${name} no está disponible`;
    const { minimum } = portfolios.find((known) => known.name === name)!;
    if (held === 0 && wanted < minimum) return `Valor inferior al mínimo de ${name}`;
  }
  if (sum(changes.map(({ change }) => change)) !== 0) return 'Los valores no suman el saldo de los portafolios';

  const moves: Operation['moves'] = {};
  const pool = Object.fromEntries(taxParts.map((part) => [part, 0])) as Record<(typeof taxParts)[number], number>;
  // Writes one pot and books the opposite in the pool. No pot comes up twice, so the assignment
  // overwrites nothing.
  const move = (name: string, part: (typeof taxParts)[number], amount: number) => {
    if (amount) moves[place.portfolio(account.code, name, part)] = amount;
    pool[part] -= amount;
  };
  for (const { name, change } of changes.filter((item) => item.change < 0)) {
    const held = account.portfolios.find((portfolio) => portfolio.name === name)!;
    const { parts } = portfolioState(books, account.code, held, today);
    // With TOTAL, a decrease of 100 from parts of 60, 80 and 0 takes 60 and then 40.
    let rest = -change;
    for (const part of balanceTypes[type]!) {
      const taken = Math.min(rest, parts[part]);
      rest -= taken;
      move(name, part, -taken);
    }
  }
  // All changes add up to zero, so the pool holds exactly what these portfolios gain and ends
  // empty.
  for (const { name, change } of changes.filter((item) => item.change > 0)) {
    let rest = change;
    for (const part of taxParts) {
      const given = Math.min(rest, pool[part]);
      rest -= given;
      move(name, part, given);
    }
  }
  const names = Object.keys(amounts).filter((name) => !account.portfolios.some((held) => held.name === name));
  return {
    type: 'RECOMPOSICIÓN',
    day: today,
    settles: nextWorkday(today),
    moves,
    detail: 'Recomposición de portafolios',
    ...(names.length && { enters: { account: account.code, names } }),
  };
}
