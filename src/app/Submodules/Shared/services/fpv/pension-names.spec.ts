import { groupOf } from '../position/product-groups';
import { isOrderOf, labelOf, portfolioIn } from './pension-names';

const account = (accountCode: string, accountName: string) => ({ accountCode, accountName });

it('the code stands beside a name that is there twice', () => {
  const accounts = [account('1', 'Plan A'), account('2', 'Plan B'), account('3', 'PLAN A')];
  const read = (textOf?: (name: string) => string) => accounts.map((one) => labelOf(one, accounts, textOf));
  expect(read()).toEqual(['Plan A', 'Plan B', 'PLAN A']);
  // What counts is the text that the client reads.
  expect(read((name) => name.toLowerCase())).toEqual(['plan a - 1', 'plan b', 'plan a - 3']);
});

it.each([
  ['Conservador', 'Conservador'],
  ['Portafolio Conservador II', 'Conservador II'],
  ['conservador', undefined],
  [null, undefined],
])('a movement of "%s" belongs to %s', (text, portfolio) => {
  expect(portfolioIn(text, ['Conservador', 'Conservador II', 'Dólares'])).toBe(portfolio);
});

it.each([
  [account('1', 'Another'), true],
  [{ accountCode: 1, accountName: 'Another' }, true],
  [account('2', 'Plan'), false],
  [{ accountName: 'Plan' }, true],
  [{ accountCode: null, accountName: 'Another' }, false],
  [null, false],
])('the order of %j belongs to the account: %s', (order, belongs) => {
  expect(isOrderOf(order, account('1', 'Plan'))).toBe(belongs);
});

it('the pension fund is found under either of its names', () => {
  const groups = [{ producto: 'RENTA FIJA' }, { producto: 'FONDO VOLUNTARIO DE PENSIÓN' }];
  expect(groupOf(groups, 'FONDO PENSIONES VOLUNTARIAS')).toBe(groups[1]);
  expect(groupOf(groups, 'RENTA VARIABLE')).toBeUndefined();
});
