import { IdleService } from './idle.service';

const MINUTE = 60_000;

afterEach(() => vi.useRealTimers());

it.each([
  [29, 0, false],
  [40, 0, false],
  [41, 0, true],
  [12, 25, false],
  [16, 25, true],
])(
  'a client who is busy elsewhere for %i minutes, and %i before, has gone away: %s',
  async (minutes, before, isOver) => {
    vi.useFakeTimers();
    const idle = new IdleService();
    idle.activity();
    const work = idle.during(
      () => new Promise((resolve) => setTimeout(resolve, minutes * MINUTE)),
      Date.now() - before * MINUTE,
    );
    await vi.advanceTimersByTimeAsync(minutes * MINUTE - 1);
    expect(idle.isOver).toBe(isOver);
    await vi.advanceTimersByTimeAsync(1);
    await work;
    // Back in the app, the counting starts afresh.
    await vi.advanceTimersByTimeAsync(10 * MINUTE);
    expect(idle.isOver).toBe(isOver);
  },
);
