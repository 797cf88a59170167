import { anglesOf, highlightOf, mainIndex, RingMeasures, RingSlice, startOf } from './ring';

const slice = (amount: unknown, share = 0) => ({ name: '', amount, share, color: undefined }) as RingSlice;

it('slices share the circle in the order of the list; what is not positive takes no part', () => {
  const angles = anglesOf([slice(1), slice(-4), slice('3'), slice(undefined)], 'amount');
  const parts = angles.map(({ startAngle, endAngle }) => (endAngle - startAngle) / (2 * Math.PI));
  expect(parts).toEqual([0.25, 0, 0.75, 0]);
  expect(angles[2].startAngle).toBe(angles[0].endAngle);
});

it.each([
  [[], -1],
  [[20, 40, 40], 1],
  [[0, 0], 0],
])('the main slice of the shares %j is number %i', (shares, index) => {
  expect(mainIndex(shares.map((share) => ({ share })))).toBe(index);
});

it.each([
  [1, 400, 1500],
  [3, 1200, 4500],
  [18, 1200, 4500],
])('of %i slices the last one opens after %i ms, and the largest stands out after %i', (count, last, highlight) => {
  const measures = { delay: 400, step: 400, highlight: 1500 } as RingMeasures;
  expect([startOf(count - 1, count, measures), highlightOf(count, measures)]).toEqual([last, highlight]);
});
