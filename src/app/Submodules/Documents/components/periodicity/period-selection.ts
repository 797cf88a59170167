import type { PeriodEntry } from '@shared/utils/lists';

/** What the client has chosen: a range of months, or a list of single ones in the order of the taps. */
export type PeriodSelection = PeriodEntry | PeriodEntry[];

/** The one range that is a single month. */
const LAST_MONTH = 'Último mes';

/** A range takes the place of another one; beside single months it can't be chosen. */
export function chooseRange(selection: PeriodSelection, range: PeriodEntry): PeriodSelection {
  return Array.isArray(selection) && selection.length > 0 ? selection : range;
}

/** A month comes or goes; beside a range it can't be chosen. */
export function chooseMonth(selection: PeriodSelection, month: PeriodEntry): PeriodSelection {
  if (!Array.isArray(selection)) return selection;
  return selection.includes(month) ? selection.filter((other) => other !== month) : [...selection, month];
}

/** The codes of the chosen periods. */
export function codesOf(selection: PeriodSelection): string[] {
  return [selection].flat().flatMap(({ value }) => value);
}

/** Whether the bank gives the statement as a file. Several it sends by mail. */
export function isOneStatement(selection: PeriodSelection): boolean {
  return Array.isArray(selection) ? selection.length === 1 : selection.text === LAST_MONTH;
}
