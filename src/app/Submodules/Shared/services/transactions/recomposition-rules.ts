/** A portfolio of a pension account, whether the account holds money in it or not. Balances are pesos and percents. */
export interface RecompositionAlternative {
  codigoAlternativaInversion: string;
  codigoTipoAlternativa: string;
  nombreAlternativaInversion: string;
  saldoTotalPesos: number;
  saldoTotalPorcentual: number;
  saldoDisponiblePesos: number;
  saldoDisponiblePorcentual: number;
  saldoNoDisponiblePesos: number;
  saldoNoDisponiblePorcentual: number;
  /** The least that may be invested in it. */
  minimumAmount: number;
  /** The last month's, in percent. */
  profitability: number;
  risk: string;
  /** Whether money may leave a held portfolio, or enter it. */
  enable: boolean;
}

/** A portfolio in the new distribution, and what the client has typed for it, if anything. */
export interface Entry {
  readonly alternative: RecompositionAlternative;
  /** The account holds nothing in it yet. */
  readonly isNew: boolean;
  /** Cents, or hundredths of a percent. */
  readonly typed?: { readonly value: number; readonly isShare: boolean };
}

/** What comes of an entry: amounts in cents, the share of the account in hundredths of a percent. */
export interface Position extends Entry {
  readonly before: number;
  readonly amount: number;
  readonly share: number;
  /** The least that it may hold. */
  readonly least: number;
  readonly isValid: boolean;
}

export interface Distribution {
  readonly positions: readonly Position[];
  /** What has yet to be placed, in the unit of the fields: cents, or hundredths of a percent. */
  readonly pending: number;
  /** More is placed than the account holds. */
  readonly isExceeded: boolean;
  /** Every cent has its place, and every portfolio what it needs. */
  readonly isComplete: boolean;
}

const WHOLE = 100_00;

/** Pesos in cents, and percents in their hundredths. */
export const hundredths = (value: number | null | undefined): number => Math.round(Number(value ?? 0) * 100) || 0;

const sum = <T>(items: readonly T[], read: (item: T) => number): number =>
  items.reduce((total, item) => total + read(item), 0);

const shareOf = (amount: number, total: number): number => (total ? Math.round((amount * WHOLE) / total) : 0);

export const isHeld = ({ saldoTotalPesos }: RecompositionAlternative): boolean => saldoTotalPesos > 0;

/** What the account holds, as it is. */
export const heldEntries = (alternatives?: readonly RecompositionAlternative[] | null): Entry[] =>
  (alternatives ?? []).filter(isHeld).map((alternative) => ({ alternative, isNew: false }));

/** Opens portfolios: they stand before the others, the last one on top. */
export const openEntries = (entries: readonly Entry[], alternatives: readonly RecompositionAlternative[]): Entry[] => [
  ...alternatives.map((alternative) => ({ alternative, isNew: true })).reverse(),
  ...entries,
];

/** The entries with the held portfolios as they are. The opened ones keep what was typed. */
export const resetHeld = (entries: readonly Entry[]): Entry[] =>
  entries.map((entry) => (entry.isNew ? entry : { ...entry, typed: undefined }));

/** What was typed stays the money that it has become when the fields change their unit. */
export const toAmounts = (positions: readonly Position[]): Entry[] =>
  positions.map(({ alternative, isNew, before, amount }) => ({
    alternative,
    isNew,
    typed: isNew || amount !== before ? { value: amount, isShare: false } : undefined,
  }));

/**
 * Distributes an account's money as the client has typed it, in percents or else in pesos. Shares have two decimals, so
 * the amounts that follow from them miss the whole by a little: once they are 100 %, that goes to the largest.
 */
export function distribute(entries: readonly Entry[], totalBalance: number, isShare: boolean): Distribution {
  const total = hundredths(totalBalance);
  let positions = entries.map((entry) => place(entry, total, isShare));
  // Amounts that were typed and don't add up give way to the shares that are on screen in their place.
  if (isShare && restOf(positions) !== 0)
    positions = positions.map((position) => place(toShare(position), total, true));
  const missing = WHOLE - sum(positions, ({ share }) => share);
  let rest = restOf(positions);
  if (isShare && rest !== 0 && missing === 0 && !positions.some(isBlank)) {
    positions = settle(positions, rest);
    rest = 0;
  }
  const pending = isShare && rest !== 0 ? missing : rest;
  return {
    positions,
    pending,
    isExceeded: pending < 0 || (pending === 0 && rest < 0),
    isComplete: rest === 0 && sum(positions, ({ amount }) => amount) > 0 && positions.every(({ isValid }) => isValid),
  };
}

const toShare = ({ alternative, isNew, typed, share }: Position): Entry => ({
  alternative,
  isNew,
  typed: typed && { value: share, isShare: true },
});

/** What has left the portfolios and is in none yet. */
const restOf = (positions: readonly Position[]): number => sum(positions, ({ before, amount }) => before - amount);

function place(entry: Entry, total: number, isShare: boolean): Position {
  const { alternative, isNew, typed } = entry;
  const before = isNew ? 0 : hundredths(alternative.saldoTotalPesos);
  const least = hundredths(isNew ? alternative.minimumAmount : alternative.saldoNoDisponiblePesos);
  const shareNow = isNew ? 0 : printedShare(alternative, shareOf(before, total));
  // A share that is printed for an amount stands for it, to the cent.
  const known = new Map([
    [shareOf(least, total), least],
    [shareNow, before],
  ]);
  const start = isNew ? least : before;
  const amount = typed?.isShare
    ? (known.get(typed.value) ?? Math.round((typed.value * total) / WHOLE))
    : (typed?.value ?? start);
  const share = typed?.isShare ? typed.value : amount === before ? shareNow : shareOf(amount, total);
  const position = { ...entry, before, amount, share, least };
  const isValid = isEnough(position) && !(isShare && isBlank(position));
  return { ...position, isValid };
}

/** A portfolio is not opened with a field that says 0 %. */
const isBlank = ({ isNew, share, least }: Omit<Position, 'isValid'>): boolean => isNew && share === 0 && least > 0;

/** The bank rounds the present shares so that they are 100 % together. */
function printedShare({ saldoTotalPorcentual }: RecompositionAlternative, exact: number): number {
  const printed = hundredths(saldoTotalPorcentual);
  return Math.abs(printed - exact) <= 1 ? printed : exact;
}

/** A portfolio that stays as it is needs nothing. */
const isEnough = ({ isNew, before, amount, least }: Omit<Position, 'isValid'>): boolean =>
  amount >= least || (!isNew && amount === before);

/** Gives the rest to the largest of the portfolios that change, and of those that can do with it. */
function settle(positions: readonly Position[], rest: number): Position[] {
  const changed = changedOf(positions);
  const fitting = changed.filter((position) => isEnough({ ...position, amount: position.amount + rest }));
  const taker = largestOf(fitting.length ? fitting : changed);
  return positions.map((position) => {
    if (position !== taker) return position;
    const settled = { ...position, amount: position.amount + rest };
    return { ...settled, isValid: position.isValid && isEnough(settled) };
  });
}

/** The portfolios whose money changes: those that the bank is told of. */
export const changedOf = (positions: readonly Position[]): Position[] =>
  positions.filter(({ before, amount }) => amount !== before);

/** The first of the largest. */
const largestOf = (positions: readonly Position[]): Position =>
  positions.reduce((largest, position) => (position.amount > largest.amount ? position : largest));
