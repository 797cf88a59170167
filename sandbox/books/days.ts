import * as dates from 'date-fns';

/** A day as the bank writes it: yyyy-MM-dd. */
export type Day = string;

const inBogota = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Bogota', dateStyle: 'short' });

/** The day of a moment where the bank is. */
export const dayOf = (moment: Date): Day => inBogota.format(moment);

const from = (day: Day, change: (date: Date) => Date): Day => dates.format(change(dates.parseISO(day)), 'yyyy-MM-dd');

export const addDays = (day: Day, days: number): Day => from(day, (date) => dates.addDays(date, days));

/** The next day on which the bank pays, or a later one. */
export const nextWorkday = (day: Day, count = 1): Day => from(day, (date) => dates.addBusinessDays(date, count));

/** One of so many days, spread evenly over the last three months: the first is today, the last one their start. */
export function spread(today: Day, index: number, count: number): Day {
  const start = dates.subMonths(dates.parseISO(today), 3);
  const length = dates.differenceInCalendarDays(dates.parseISO(today), start);
  return addDays(today, -Math.round((length * index) / Math.max(1, count - 1)));
}
