import { IdleService } from './idle.service';

const MINUTE = 60_000;

afterEach(() => vi.useRealTimers());

it.each([
  [29, false],
  [40, false],
  [41, true],
])('a client who is busy elsewhere for %i minutes has gone away: %s', async (minutes, isOver) => {
  vi.useFakeTimers();
  const idle = new IdleService();
  idle.activity();
  const work = idle.during(() => new Promise((resolve) => setTimeout(resolve, minutes * MINUTE)));
  await vi.advanceTimersByTimeAsync(minutes * MINUTE - 1);
  expect(idle.isOver).toBe(isOver);
  await vi.advanceTimersByTimeAsync(1);
  await work;
  // Back in the app, the counting starts afresh.
  await vi.advanceTimersByTimeAsync(10 * MINUTE);
  expect(idle.isOver).toBe(isOver);
});
