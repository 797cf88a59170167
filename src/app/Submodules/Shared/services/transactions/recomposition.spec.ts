/*
 * Checks the path of a distribution from typed figures to the order that is sent. Held and opened
 * portfolios become entries, distribute turns these into positions in whole cents, changedOf picks
 * what moves, and toOrder writes it down. Fixed cases cover rounding, minimums and blocked money;
 * a seeded random run then checks that the sum is kept whatever is typed. The remaining tests
 * cover the change between percents and pesos, the comparison of two balances, and how the bank's
 * answer is judged.
 */
import { hasSameFigures, judgeRecomposition, RecompositionAccount, toOrder } from './recomposition-order';
import {
  changedOf,
  distribute,
  Entry,
  heldEntries,
  openEntries,
  RecompositionAlternative,
  resetHeld,
  toAmounts,
} from './recomposition-rules';

const portfolio = (saldoTotalPesos: number, more: Partial<RecompositionAlternative> = {}) =>
  ({ nombreAlternativaInversion: 'A', saldoTotalPesos, enable: true, ...more }) as RecompositionAlternative;

/** Types into the fields, from the top: percents, or else pesos. Nothing leaves a field as it is. */
const type = (entries: Entry[], isShare: boolean, values: (number | undefined)[]) =>
  entries.map((entry, index) => {
    // A list shorter than the entries is enough: the fields beyond its end count as untouched.
    const value = values[index];
    // Both units are kept in hundredths, so 16.67 % becomes 1667 and 4,000 pesos become 400,000
    // cents. Rounding removes what the floating-point product leaves behind.
    return value === undefined ? entry : { ...entry, typed: { value: Math.round(value * 100), isShare } };
  });

const million = 1_000_000;
const thirds = [portfolio(million), portfolio(million), portfolio(million)];
const halves = [portfolio(50 * million), portfolio(50 * million)];
/**
 * Holds nothing yet. Its minimum also fills the untouched field: with 4,000 and nothing typed, the
 * amount is 4,000.
 */
const open = (minimumAmount: number) => portfolio(0, { minimumAmount });
const blocked = (pesos: number) => portfolio(50 * million, { saldoNoDisponiblePesos: pesos });

/**
 * One row of the table. Give either percents or pesos, since the choice also sets the unit of the
 * result.
 */
interface Case {
  held: RecompositionAlternative[];
  opened?: RecompositionAlternative[];
  percents?: (number | undefined)[];
  pesos?: (number | undefined)[];
  /** The amounts that come of it, in pesos. */
  gives: number[];
  /**
   * In the unit of the case: 49.5 % and 50 % leave 0.5 to place, and a negative number is too
   * much.
   */
  pending?: number;
  isExceeded?: boolean;
  isComplete?: boolean;
  /**
   * How many positions differ from before. It is compared only where the distribution is complete.
   */
  sent?: number;
}

/**
 * Opened portfolios come before the held ones, in the typed values as well as in the results.
 * Rounding example: of 3,000,000, 50 % is 1,500,000 and 16.67 % is 500,100; with the untouched
 * million that is 100 too much, so the largest gives 100 back and gets 1,499,900. Blocked example:
 * 20,004,999 of 100 million reads as 20 %, so typing 20 means exactly that sum, and the 30 %
 * beside it shrinks by 4,999 to 29,995,001, while the untouched 50 million stays.
 */
const cases: Record<string, Case> = {
  'untouched thirds are whole, and nobody is told': { held: thirds, percents: [], gives: [million, million, million] },
  'the largest takes what rounding leaves': {
    held: thirds,
    percents: [undefined, 50, 16.67],
    gives: [million, 1_499_900, 500_100],
    sent: 2,
  },
  'moving a share between portfolios leaves nothing pending where the bank has rounded for 100 %': {
    held: [33.33, 33.33, 33.34].map((saldoTotalPorcentual) => portfolio(million, { saldoTotalPorcentual })),
    percents: [43.33, undefined, 23.34],
    gives: [1_299_800, million, 700_200],
    sent: 2,
  },
  'three thirds of one': {
    held: [portfolio(100.01)],
    opened: [open(0), open(0)],
    percents: [33.33, 33.33, 33.34],
    gives: [33.33, 33.33, 33.35],
    sent: 3,
  },
  'shares short of 100 %': {
    held: halves,
    percents: [49.5],
    gives: [49.5 * million, 50 * million],
    pending: 0.5,
    isComplete: false,
  },
  'shares beyond 100 %': {
    held: halves,
    percents: [50.01],
    gives: [50_010_000, 50 * million],
    pending: -0.01,
    isExceeded: true,
    isComplete: false,
  },
  'an amount without a share counts': {
    held: halves,
    opened: [open(0)],
    pesos: [4_000, 50 * million - 4_000],
    gives: [4_000, 49_996_000, 50 * million],
    sent: 2,
  },
  'and is too much where there is no room for it': {
    held: halves,
    opened: [open(0)],
    pesos: [4_000],
    gives: [4_000, 50 * million, 50 * million],
    pending: -4_000,
    isExceeded: true,
    isComplete: false,
  },
  'a cent too few': {
    held: halves,
    pesos: [49_999_999.99],
    gives: [49_999_999.99, 50 * million],
    pending: 0.01,
    isComplete: false,
  },
  'an emptied portfolio': { held: halves, pesos: [0, 100 * million], gives: [0, 100 * million], sent: 2 },
  'the printed share of a minimum is the minimum': {
    held: [portfolio(3_000)],
    opened: [open(100)],
    percents: [3.33, 96.67],
    gives: [100, 2_900],
    sent: 2,
  },
  'less than the minimum': {
    held: [portfolio(3_000)],
    opened: [open(100)],
    percents: [3.32, 96.68],
    gives: [99.6, 2_900.4],
    isComplete: false,
  },
  'a portfolio is not opened with 0 %': {
    held: halves,
    opened: [open(4_000)],
    percents: [],
    gives: [4_000, 50 * million, 50 * million],
    isExceeded: true,
    isComplete: false,
  },
  'blocked money stays, to the cent': {
    held: [blocked(20_004_999), portfolio(50 * million)],
    opened: [open(0)],
    percents: [30, 20],
    gives: [29_995_001, 20_004_999, 50 * million],
    sent: 2,
  },
  'less than what is blocked': {
    held: [blocked(20 * million), portfolio(50 * million)],
    pesos: [19 * million, 81 * million],
    gives: [19 * million, 81 * million],
    isComplete: false,
  },
  'an empty account': { held: [], opened: [open(0)], percents: [0], gives: [0], isComplete: false },
};

it.each(Object.entries(cases))('%s', (_name, { held, opened = [], percents, pesos, gives, sent = 0, ...rest }) => {
  // Opened portfolios add nothing to the total, so even their minimum has to come out of the held
  // ones.
  const total = held.reduce((sum, { saldoTotalPesos }) => sum + saldoTotalPesos, 0);
  const entries = type(openEntries(heldEntries(held), opened), !!percents, (percents ?? pesos)!);
  const found = distribute(entries, total, !!percents);
  expect(found.positions.map(({ amount }) => amount / 100)).toEqual(gives);
  // What a case leaves out is expected to be settled: nothing pending, nothing exceeded, complete.
  // The spread comes last so that a case can override this.
  expect({ pending: found.pending / 100, isExceeded: found.isExceeded, isComplete: found.isComplete }).toEqual({
    pending: 0,
    isExceeded: false,
    isComplete: true,
    ...rest,
  });
  if (found.isComplete) expect(changedOf(found.positions)).toHaveLength(sent);
});

// The typed shares turn into the amounts already settled, correction included: 50 % becomes
// 149,990,000 cents, not 150,000,000. An untouched field stays untouched. Otherwise the rounding
// would show up as pending money after the change of unit.
it('another unit moves no money, and mends none that is not there', () => {
  const typed = type(heldEntries(thirds), true, [undefined, 50, 16.67]);
  const amounts = toAmounts(distribute(typed, 3 * million, true).positions);
  expect(amounts.map(({ typed }) => typed?.value)).toEqual([undefined, 149_990_000, 50_010_000]);
  for (const isShare of [false, true]) {
    expect(distribute(amounts, 3 * million, isShare)).toMatchObject({ pending: 0, isComplete: true });
  }
  // A real excess must survive the change: 51 and 50 million of 100 million are 101 %, so -100
  // hundredths, or -1 %, are pending.
  const tooMuch = type(heldEntries(halves), false, [51 * million]);
  expect(distribute(tooMuch, 100 * million, true)).toMatchObject({ pending: -100, isExceeded: true });
});

// Amounts are typed here but judged as shares. 60,004,000 and 40,001,000 of 100 million read as 60
// % and 40 %, so each goes back to its own share. Taking the excess of 5,000 from the largest
// alone would give 59,999,000 and 40,001,000.
it.each<[string, pesos: (number | undefined)[], gives: number[]]>([
  ['a little too much', [50 * million + 4_000], [50 * million, 50 * million]],
  ['a little too little', [50 * million, 49_999_000], [50 * million, 50 * million]],
  ['too much in both', [60 * million + 4_000, 40 * million + 1_000], [60 * million, 40 * million]],
])('shares that are 100 %% rule over amounts that were %s', (_name, pesos, gives) => {
  const found = distribute(type(heldEntries(halves), false, pesos), 100 * million, true);
  expect(found).toMatchObject({ pending: 0, isExceeded: false, isComplete: true });
  expect(found.positions.map(({ amount }) => amount / 100)).toEqual(gives);
});

it('portfolios open on top, the last one first, and keep their entry when the held ones begin anew', () => {
  const [one, other] = [open(1), open(2)];
  // The values follow the order on screen: 7 goes to the portfolio opened last, 9 to the first
  // held one. Only the 9 is lost in the reset.
  const entries = type(openEntries(heldEntries(halves), [one, other]), false, [7, undefined, 9]);
  const again = resetHeld(entries);
  expect(again.map(({ alternative }) => alternative)).toEqual([other, one, ...halves]);
  expect(again.map(({ typed }) => typed?.value)).toEqual([700, undefined, undefined, undefined]);
});

it('any distribution that a client completes keeps the sum, to the cent, and 100 % on screen are complete', () => {
  // A fixed seed gives the same sequence on each run, so a failure can be repeated. The products
  // stay far below the limit of exact integers.
  let seed = 7;
  const chance = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
  // Both ends are included: upTo(1) gives 0 or 1.
  const upTo = (most: number) => Math.floor(chance() * (most + 1));
  let completed = 0;
  for (let turn = 0; turn < 300; turn++) {
    const held = Array.from({ length: 1 + upTo(6) }, () => {
      // The upper limit varies from a hundred to a million million cents, so tiny and huge
      // balances meet in one account.
      const cents = 1 + upTo(10 ** (2 + upTo(10)));
      // Three in four portfolios have nothing blocked; in the others it can be as much as the
      // whole balance.
      return portfolio(cents / 100, { saldoNoDisponiblePesos: upTo(3) ? 0 : upTo(cents) / 100 });
    });
    // Added up in cents, because adding fractions of pesos could drift away from the sum of the
    // positions.
    const total = held.reduce((sum, { saldoTotalPesos }) => sum + Math.round(saldoTotalPesos * 100), 0) / 100;
    // A minimum reaches at most a tenth of the total, which leaves many accounts able to pay for
    // it.
    const opened = Array.from({ length: upTo(3) }, () => open(upTo(total * 10) / 100));
    let isShare = upTo(1) === 0;
    let found = distribute(openEntries(heldEntries(held), opened), total, isShare);
    // Types something anywhere, and now and then changes the unit; then places what is pending, until it all fits.
    for (let step = 0; step < 12 && (step < 4 || !found.isComplete); step++) {
      if (upTo(5) === 0) found = distribute(toAmounts(found.positions), total, (isShare = !isShare));
      const place = upTo(found.positions.length - 1);
      const { share, amount } = found.positions[place];
      const present = isShare ? share : amount;
      // The first three steps type up to double the present figure. Later ones add what is
      // pending, or take it off when it is negative, but not below zero.
      const value = Math.max(0, step < 3 ? upTo(2 * present) : present + found.pending);
      const entries = found.positions.map(({ alternative, isNew, typed }, index) => ({
        alternative,
        isNew,
        typed: index === place ? { value, isShare } : typed,
      }));
      found = distribute(entries, total, isShare);
      const shares = found.positions.reduce((sum, { share }) => sum + share, 0);
      // Whoever sees 100 % and only valid fields must be able to go on, whatever rounding did to
      // the amounts underneath.
      if (isShare && shares === 100_00 && found.positions.every(({ isValid }) => isValid)) {
        expect(found).toMatchObject({ isComplete: true, pending: 0 });
      }
    }
    if (!found.isComplete) continue;
    completed++;
    const changed = changedOf(found.positions);
    // What leaves some portfolios arrives in others, so the changes cancel out exactly.
    expect(changed.reduce((sum, { before, amount }) => sum + amount - before, 0)).toBe(0);
    expect(changed.filter(({ amount, least }) => amount < least || !Number.isSafeInteger(amount))).toEqual([]);
  }
  // Unfinished turns are skipped above, so without this count the test could pass having checked
  // next to nothing.
  expect(completed).toBeGreaterThan(75);
});

// A new name or profitability leaves the figures the same. Another total, blocked money, one more
// portfolio or no list at all makes them different.
it('other balances are told from the same ones', () => {
  const account = { totalBalance: 100, alternativesRecomposition: halves } as RecompositionAccount;
  const others: Partial<RecompositionAccount>[] = [
    { accountName: 'Otro' },
    { alternativesRecomposition: halves.map((held) => ({ ...held, profitability: 5 })) },
    { totalBalance: 99 },
    { alternativesRecomposition: [halves[0], blocked(1)] },
    { alternativesRecomposition: [...halves, open(5)] },
    { alternativesRecomposition: null },
  ];
  expect(others.map((other) => hasSameFigures(account, { ...account, ...other }))).toEqual([
    true,
    true,
    ...Array(4).fill(false),
  ]);
});

// 60, 20 and 20 become 45, 25 and 20, with 10 for the new one. The third doesn't change and stays
// out of the order, so shares refer to the other 80: 45 of 80 is 56.25 %. Amounts that grow are
// sent as text, one that shrinks as a number.
it('the order names what changes: the new amounts, their shares of that money, and the accepted prospectuses', () => {
  const alternatives = [
    portfolio(60, { nombreAlternativaInversion: 'A' }),
    portfolio(20, { nombreAlternativaInversion: 'B' }),
    portfolio(20, { nombreAlternativaInversion: 'C' }),
  ];
  const account = {
    accountCode: '7',
    indicatorContributionMinimumBalance: 'N',
    alternativesRecomposition: alternatives,
  };
  const data = { account, balanceCodeType: { id: 'TOTAL' }, format: { id: 'Porcentaje' } } as never;
  const entries = type(
    openEntries(heldEntries(alternatives), [{ ...open(5), nombreAlternativaInversion: 'D' }]),
    true,
    [10, 45, 25],
  );
  const changed = changedOf(distribute(entries, 100, true).positions);
  const order = toOrder(data, changed, { D: 'https://bank.example/d.pdf' });
  expect(order).toMatchObject({
    accountNumber: '7',
    balanceCodeType: 'TOTAL',
    indicatorContributionMinimumBalance: 'N',
  });
  expect(order.alternativesRecomposition).toEqual([
    {
      ...open(5),
      nombreAlternativaInversion: 'D',
      valorRecomposicion: '10',
      porcentajeRecomposicion: 12.5,
      porcentajeParticipacion: 12.5,
      urlBrochure: 'https://bank.example/d.pdf',
    },
    { ...alternatives[0], valorRecomposicion: 45, porcentajeRecomposicion: 56.25, porcentajeParticipacion: 56.25 },
    { ...alternatives[1], valorRecomposicion: '25', porcentajeRecomposicion: 31.25, porcentajeParticipacion: 31.25 },
  ]);
});

// Only the number 0 means done; the text '0' counts as a refusal. Without a status nothing is
// known of the outcome, which is neither success nor refusal.
it.each([
  [{ statusValidationResponse: { statusCode: 0 } }, 'done'],
  [{ statusValidationResponse: { statusCode: 1 } }, 'refused'],
  [{ statusValidationResponse: { statusCode: '0' } }, 'refused'],
  [{}, 'unknown'],
])('%j means: %s', (answer, state) => expect(judgeRecomposition(answer)).toBe(state));
