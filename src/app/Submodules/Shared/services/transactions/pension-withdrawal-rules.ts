import type { CatalogueItem } from '../catalogue/catalogue.service';
import { hundredths } from './recomposition-rules';

/** A portfolio of a pension account, with what a withdrawal finds there, in pesos. */
export interface FpvWithdrawalAlternative {
  id: string;
  name: string;
  /** False where no money may leave. */
  enable?: boolean;
  availableBalance: number;
  /** What is available, by its tax treatment. */
  balanceWithoutContingentRetention: number;
  balanceContingentRetention: number;
  exemptBalance: number;
  /** What would be withheld. */
  contingentRetention: number;
  balanceNotAvailable: number;
  paymentDay?: string;
}

/** What a portfolio shall pay, in pesos. */
export interface ChosenPortfolio {
  portfolio: FpvWithdrawalAlternative;
  amount: number;
}

/** What a client has entered, and what limits it. */
export interface Entered {
  portfolios: readonly FpvWithdrawalAlternative[];
  /** For each portfolio, in their order. */
  amounts: readonly (number | null | undefined)[];
  /** The client takes whole portfolios and nothing less. */
  isWhole: boolean;
  /** The most that may be withdrawn in a day. */
  maximum?: number | null;
}

/** The smallest amount that a portfolio pays, unless it pays all that it has. */
export const MINIMUM = 1000;
/** New contributions wait here for their portfolios. */
const COLLECTOR = 'FPV QOR FENDRAL RECAUDADORA';
/** The types of withdrawal that take whole portfolios; those that take them all come first. */
const WHOLE = ['110_0', '110', '130'];

export const isWholeType = ({ id }: CatalogueItem): boolean => WHOLE.includes(id!);
export const isTotalType = ({ id }: CatalogueItem): boolean => WHOLE.slice(0, 2).includes(id!);
export const isCollector = ({ name }: FpvWithdrawalAlternative): boolean => name === COLLECTOR;

const present = (items: (CatalogueItem | undefined)[]) => items.filter((item) => item !== undefined);

/** The types for this client: the second and the third of the bank's list have the tax benefit. */
export const offeredTypes = (items: readonly CatalogueItem[], isExempt: boolean): CatalogueItem[] =>
  present(isExempt ? [items[1], items[2]] : [items[0], items[3]]);

/** The pay days for a type: on the first one no whole portfolio can be paid. */
export const offeredDays = (items: readonly CatalogueItem[], type: CatalogueItem): CatalogueItem[] =>
  items.slice(isWholeType(type) ? 1 : 0, 2);

/** What comes of the amounts. The total is 0 as long as they can't be withdrawn like this. */
export function judgeAmounts({ portfolios, amounts, isWhole, maximum }: Entered) {
  const chosen: ChosenPortfolio[] = portfolios
    .map((portfolio, index) => ({ portfolio, amount: amounts[index] ?? 0 }))
    .filter(({ portfolio, amount }) => portfolio.enable !== false && amount > 0);
  const isEachPossible = chosen.every(
    ({ portfolio, amount }) => isWhole || (amount >= MINIMUM && amount <= portfolio.availableBalance),
  );
  const total = chosen.reduce((sum, { amount }) => sum + hundredths(amount), 0);
  const isAboveMaximum = maximum != null && total > hundredths(maximum);
  const isAcceptable = isEachPossible && total > 0 && !isAboveMaximum;
  return {
    chosen,
    isAcceptable,
    /** More than a day allows, which no single amount shows. */
    isAboveMaximum,
    total: isAcceptable ? total / 100 : 0,
    /** The collecting portfolio pays later when others pay too. */
    isCombined:
      !!portfolios[0] && isCollector(portfolios[0]) && chosen.some(({ portfolio }) => portfolio !== portfolios[0]),
  };
}
