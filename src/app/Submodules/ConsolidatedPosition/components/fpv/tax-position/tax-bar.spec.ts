import { taxBar } from './tax-bar';

const [yellow, blue, grey] = ['#FFC85F', '#3587FF', '#CCD0D8'];

/** Exempt, with retention, without retention, balance; then the widths, the overlap and the colour below. */
it.each([
  [false, [50, 5, 45, 100], [50, 10, 45, 30, yellow]],
  [false, [5, 5, 90, 100], [13, 10, 90, 30, yellow]],
  [false, [0, 40, 60, 100], [0, 40, 60, 0, yellow]],
  [false, [30, 70, 0, 100], [30, 70, 0, 30, blue]],
  [false, [2, 0, 98, 100], [2, 0, 98, 30, yellow]],
  [false, [13, 10, 77, 100], [13, 10, 77, 30, yellow]],
  [true, [40, 30, 30, 120], [40, 30, 25, 30, yellow]],
  [true, [100, 0, 0, 100], [100, 0, 0, 30, blue]],
  [true, [0, 0, 0, 100], [0, 0, 0, 30, grey]],
  [false, [5, 5, 5, 0], [0, 0, 0, 30, grey]],
])('tax bar, portfolio %j: %j', (isPortfolio, [exempt, retained, free, balance], expected) => {
  const taxed = {
    balance,
    totalBalanceExemptPesos: exempt,
    totalBalanceWithRentContPesos: retained,
    totalBalanceWithOutRentContPesos: free,
    levelRetentionBalance: 0,
  };
  const bar = taxBar(taxed, isPortfolio);
  expect([bar.exempt, bar.retained, bar.free, bar.overlap, bar.track]).toEqual(expected);
});
