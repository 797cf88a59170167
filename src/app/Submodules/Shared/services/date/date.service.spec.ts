/*
 * Checks that `today` gives Bogotá's date, five hours behind universal time: at 04:59:59Z it is
 * still the day before.
 */
import { DateService } from './date.service';

afterEach(() => vi.useRealTimers());

it.each([
  ['2026-03-01T04:59:59Z', '2026-02-28'],
  ['2026-03-01T05:00:00Z', '2026-03-01'],
  ['2026-12-31T23:30:00Z', '2026-12-31'],
])('at %s the bank writes %s, whatever the phone does', (now, day) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  const dates = new DateService();
  expect(dates.formatToString(dates.today(), 'yyyy-MM-dd')).toBe(day);
});
