/*
 * Checks the rules for choosing periods by replaying taps. Each case starts from an empty
 * selection, sends its taps through chooseRange or chooseMonth in order, and compares the codes
 * and the single-statement answer at the end.
 */
import type { PeriodEntry } from '@shared/utils/lists';
import { chooseMonth, chooseRange, codesOf, isOneStatement, PeriodSelection } from './period-selection';

const entry = (text: string, value: string | string[]): PeriodEntry => ({ text, value });
const last = entry('Último mes', '202603');
const two = entry('Últimos 2 meses', ['202603', '202602']);
const march = entry('Marzo 2026', '202603');
const february = entry('Febrero 2026', '202602');

it.each<[name: string, taps: PeriodEntry[], codes: string[], isOne: boolean]>([
  ['the last month', [last], ['202603'], true],
  ['a range takes the place of another one', [last, two], ['202603', '202602'], false],
  ['months stay in the order of the taps', [february, march], ['202602', '202603'], false],
  ['a second tap takes a month away', [march, february, march], ['202602'], true],
  ['beside a range no month can be chosen', [two, march], ['202603', '202602'], false],
  ['beside a month no range can be chosen', [march, two], ['202603'], true],
  ['without months ranges are open again', [march, march, two], ['202603', '202602'], false],
])('%s', (_name, taps, codes, isOne) => {
  // Months are told from ranges by identity, as the value can't do it: last and march carry the
  // same code, 202603, yet last must go to chooseRange.
  const tap = (selection: PeriodSelection, period: PeriodEntry) =>
    (period === march || period === february ? chooseMonth : chooseRange)(selection, period);
  // For march, february, march the selection grows to two months, then loses march, which leaves
  // 202602.
  const selection = taps.reduce(tap, []);
  expect(codesOf(selection)).toEqual(codes);
  expect(isOneStatement(selection)).toBe(isOne);
});
