import { Digits, FigurePipe, MoneyPipe } from './figures.pipe';

it.each<[unknown, Digits | undefined, string]>([
  [29412876.9, 'amounts', '$29,412,876.90'],
  [-0.5, 'amounts', '-$0.50'],
  [99.999, 'amounts', '$100'],
  [75000, 'number', '$75,000'],
  ['1234.5', 'number', '$1,234.50'],
  [1234.5678, 'number', '$1,234.5678'],
  [1234.5, 'whole', '$1,235'],
  [0.1, undefined, '$0.10'],
  [null, 'amounts', ''],
])('the amount %s in the digits %s reads "%s"', (value, digits, text) => {
  expect(new MoneyPipe().transform(value, digits)).toBe(text);
});

it.each([
  [-2.35, '-2.35\u00a0%'],
  ['0', '0\u00a0%'],
  [undefined, ''],
  [' ', ''],
])('the share %s reads "%s"', (value, text) => {
  expect(new FigurePipe().transform(value, 'rate', ' %')).toBe(text);
});
