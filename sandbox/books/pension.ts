import { split, sum } from './amounts.ts';
import { nextWorkday, type Day } from './days.ts';
import { portfolioAmount, type PensionAccount, type PensionPortfolio } from './holdings.ts';
import { inProcess, moved, place, taxParts, type Books, type Operation, type Payee } from './ledger.ts';
import { contingentTax, DAILY_MAXIMUM, daysToSell, isClosed } from './market.ts';

type Parts = Record<(typeof taxParts)[number], number>;

/** The smallest amounts, in cents, that go into the pension fund and out of one of its portfolios. */
const CONTRIBUTION_MINIMUM = 100_000_00;
const WITHDRAWAL_MINIMUM = 1_000_00;

/** What a client may take out of a portfolio, by its tax treatment. Money that has not arrived yet can't leave. */
export function portfolioState({ ledger }: Books, account: string, portfolio: PensionPortfolio, today: Day) {
  const open = inProcess(ledger, today);
  const parts = Object.fromEntries(
    taxParts.map((part) => {
      const pot = place.portfolio(account, portfolio.name, part);
      const arriving = sum(open.map(({ moves }) => Math.max(0, moves[pot] ?? 0)));
      return [part, Math.max(0, portfolio[part].amount - arriving)];
    }),
  ) as Parts;
  const available = sum(Object.values(parts));
  return {
    parts,
    available,
    unavailable: portfolioAmount(portfolio) - available,
    isLocked: isClosed(portfolio.name) || available < WITHDRAWAL_MINIMUM,
  };
}

/** Cents from another bank into the portfolios of a pension account, or the reason why the bank refuses them. */
export function contribute(
  { code, portfolios }: PensionAccount,
  amount: number,
  isTaxed: boolean,
  today: Day,
): Operation | string {
  const open = portfolios.filter(({ name }) => !isClosed(name));
  if (!open.length) return 'La cuenta no recibe aportes';
  if (!Number.isSafeInteger(amount)) return 'Valor inválido';
  if (amount < CONTRIBUTION_MINIMUM) return 'Valor inferior al mínimo permitido';
  const parts = split(
    amount,
    open.map((portfolio) => portfolioAmount(portfolio) + 1),
  );
  const pots = open.map(({ name }, index) => [
    place.portfolio(code, name, isTaxed ? 'retained' : 'free'),
    parts[index]!,
  ]);
  return {
    type: 'APORTE',
    day: today,
    settles: nextWorkday(today),
    moves: { ...Object.fromEntries(pots), 'other bank': -amount },
    detail: 'Aporte por pasarela de pagos',
  };
}

/** What a client wants out of a pension account: cents by portfolio. */
export interface Wish {
  account: PensionAccount;
  amounts: Record<string, number>;
  /** Takes whole portfolios and nothing less. */
  isWhole: boolean;
  /** Uses up the exempt money first; otherwise the money that nothing is withheld from. */
  exemptFirst: boolean;
}

/** What one portfolio pays, and what is withheld of it. */
export interface Liquidated {
  name: string;
  parts: Parts;
  gross: number;
  contingent: number;
  performance: number;
}

/** A withdrawal as the bank has worked it out; the client has still to confirm it. */
export interface Claim {
  account: PensionAccount;
  portfolios: Liquidated[];
  pays: Day;
}

export const claimed = ({ portfolios }: Claim): number => sum(portfolios.map(({ gross }) => gross));

/** Takes an amount out of the parts, one after the other. */
function draw(amount: number, parts: Parts, order: (keyof Parts)[]): Parts {
  let rest = amount;
  const drawn = order.map((part) => {
    const taken = Math.min(rest, parts[part]);
    rest -= taken;
    return [part, taken];
  });
  return Object.fromEntries(drawn) as Parts;
}

/** Works out a withdrawal, or says why the bank refuses it. */
export function liquidate(books: Books, wish: Wish, today: Day): Claim | string {
  const { account, amounts, isWhole, exemptFirst } = wish;
  const portfolios: Liquidated[] = [];
  for (const [name, gross] of Object.entries(amounts)) {
    const portfolio = account.portfolios.find((held) => held.name === name);
    if (!portfolio) return `La cuenta no tiene el portafolio ${name}`;
    const { parts, available, isLocked } = portfolioState(books, account.code, portfolio, today);
    if (isLocked) return `El portafolio ${name} no está disponible`;
    if (!Number.isSafeInteger(gross) || gross < WITHDRAWAL_MINIMUM) return 'Valor inválido';
    if (gross > available) return 'Saldo insuficiente';
    if (isWhole && gross !== available) return 'El saldo del portafolio ha cambiado';
    const drawn = draw(gross, parts, exemptFirst ? ['exempt', 'free', 'retained'] : ['free', 'exempt', 'retained']);
    portfolios.push({
      name,
      parts: drawn,
      gross,
      contingent: contingentTax(drawn.retained),
      performance: Math.round(drawn.free * 0.004),
    });
  }
  if (!portfolios.length) return 'Ningún portafolio seleccionado';
  const pays = nextWorkday(today, Math.max(...portfolios.map(({ name }) => daysToSell(name))));
  const claim = { account, portfolios, pays };
  const before = books.ledger
    .filter(({ isClaim, day }) => isClaim && day === today)
    .map((operation) => -moved(operation, 'pension'));
  return sum(before) + claimed(claim) > DAILY_MAXIMUM ? 'Supera el valor máximo diario' : claim;
}

/** Pays a claim out. */
export function payClaim({ account, portfolios, pays }: Claim, payee: Payee, today: Day): Operation {
  const pots = portfolios.flatMap(({ name, parts }) =>
    taxParts.filter((part) => parts[part]).map((part) => [place.portfolio(account.code, name, part), -parts[part]]),
  );
  const withheld = portfolios.map(({ name, contingent, performance }) => [
    place.withheld(name),
    contingent + performance,
  ]);
  const net = sum(portfolios.map(({ gross, contingent, performance }) => gross - contingent - performance));
  return {
    type: 'RETIRO',
    day: today,
    settles: pays,
    moves: { ...Object.fromEntries(pots), ...Object.fromEntries(withheld), 'other bank': net },
    payee,
    detail: 'Retiro a cuenta bancaria',
    isClaim: true,
  };
}
