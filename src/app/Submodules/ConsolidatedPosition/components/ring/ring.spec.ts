import { anglesOf, mainIndex, RingSlice } from './ring';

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
