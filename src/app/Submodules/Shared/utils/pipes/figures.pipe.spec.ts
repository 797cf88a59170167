import { Digits, FigurePipe, MoneyPipe } from './figures.pipe';

it.each<[unknown, Digits | undefined, string]>([
  [29412876.9, '1.0-2', '$29,412,876.90'],
  [-0.5, '1.0-2', '-$0.50'],
  [99.999, '1.0-2', '$100'],
  [75000, '1.0-6', '$75,000'],
  ['1234.5', '1.0-6', '$1,234.50'],
  [1234.5678, '1.0-6', '$1,234.5678'],
  [1234.5, 'whole', '$1,235'],
  [0.1, undefined, '$0.10'],
  [null, '1.0-2', ''],
])('the amount %s in the digits %s reads "%s"', (value, digits, text) => {
  expect(new MoneyPipe().transform(value, digits)).toBe(text);
});

it.each([
  [-2.35, '-2.35\u00a0%'],
  ['0', '0\u00a0%'],
  [undefined, ''],
  [' ', ''],
])('the share %s reads "%s"', (value, text) => {
  expect(new FigurePipe().transform(value, '1.0-3', ' %')).toBe(text);
});
