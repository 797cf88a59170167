/** A day as the bank writes it: yyyy-MM-dd. */
export type Day = string;

const inBogota = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Bogota', dateStyle: 'short' });

/** The day of a moment where the bank is. */
export const dayOf = (moment: Date): Day => inBogota.format(moment);

export function addDays(day: Day, days: number): Day {
  const date = new Date(`${day}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() + days);
  return date.toISOString().slice(0, 10);
}
