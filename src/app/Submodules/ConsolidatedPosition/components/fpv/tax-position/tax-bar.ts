import type { TaxedBalance } from '@shared/services/fpv/fpv.service';

const colors = { retained: '#3587FF', free: '#FFC85F', none: '#CCD0D8' };
/** The least width that a part keeps beside the others, in percent. */
const LEAST = { exempt: 13, other: 10 };
/** How far the part with retention reaches under the exempt one, in pixels. */
const OVERLAP = 30;

/** The three parts of a balance as the parts of a bar, in percent of its width. */
export interface TaxBar {
  exempt: number;
  retained: number;
  free: number;
  overlap: number;
  /** The bar's own colour, where no part covers it. */
  track: string;
}

const percent = (part: number, whole: number) => (whole ? (part / whole) * 100 : 0);
const atLeast = (least: number, width: number) => (width > 0 ? Math.max(least, width) : width);

/** An account measures its parts by its balance, a portfolio the first two by the sum of the three. */
export function taxBar(taxed: TaxedBalance, isPortfolio: boolean): TaxBar {
  const { balance } = taxed;
  const [exempt, retained, free] = [
    taxed.totalBalanceExemptPesos,
    taxed.totalBalanceWithRentContPesos,
    taxed.totalBalanceWithOutRentContPesos,
  ].map((part) => part || 0);
  const whole = isPortfolio ? exempt + retained + free : balance;
  const bar = {
    exempt: percent(exempt, whole),
    retained: atLeast(LEAST.other, percent(retained, whole)),
    free: atLeast(LEAST.other, percent(free, balance)),
  };
  const hasAll = bar.retained > 0 && bar.free > 0;
  const below = bar.exempt || bar.retained ? colors.retained : colors.none;
  return {
    ...bar,
    exempt: hasAll ? atLeast(LEAST.exempt, bar.exempt) : bar.exempt,
    overlap: hasAll && !bar.exempt ? 0 : OVERLAP,
    track: bar.free ? colors.free : below,
  };
}
