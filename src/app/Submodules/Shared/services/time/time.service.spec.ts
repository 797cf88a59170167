import { TimeService } from './time.service';

const MINUTE = 60_000;

it.each([
  [0, false],
  [59, false],
  [60, true],
  // The clock ran ahead when the mail was sent, and has been put right since.
  [-120, true],
])('%i minutes after the last mail for a new password the lock is over: %s', (minutes, isOver) => {
  const then = Date.UTC(2026, 0, 1);
  expect(TimeService.getInstance().anHourHasPassed(then + minutes * MINUTE, then)).toBe(isOver);
});
