import { TestBed } from '@angular/core/testing';
import { VisitService } from '../visit/visit.service';
import { IdleService } from './idle.service';

const MINUTE = 60_000;

beforeEach(() => {
  sessionStorage.clear();
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

it.each([
  [29, 0, true],
  [40, 0, true],
  [41, 0, false],
  [12, 25, true],
  [16, 25, false],
])('busy elsewhere for %i minutes, and %i before, a client is still there: %s', async (minutes, before, isLive) => {
  const idle = TestBed.inject(IdleService);
  idle.activity();
  const pay = () => new Promise((resolve) => setTimeout(resolve, minutes * MINUTE));
  const work = idle.during(pay, Date.now() - before * MINUTE);
  await vi.advanceTimersByTimeAsync(minutes * MINUTE - 1);
  expect(idle.isLive).toBe(isLive);
  await vi.advanceTimersByTimeAsync(1);
  await work;
  // Back in the app, the counting starts afresh.
  await vi.advanceTimersByTimeAsync(10 * MINUTE);
  expect(idle.isLive).toBe(isLive);
});

it('a clock that is set back keeps nobody in, neither here nor while they are busy elsewhere', async () => {
  const idle = TestBed.inject(IdleService);
  idle.activity();
  vi.setSystemTime(Date.now() - 60 * MINUTE);
  expect(idle.isLive).toBe(true);
  await vi.advanceTimersByTimeAsync(11 * MINUTE);
  expect(idle.isLive).toBe(false);

  idle.activity();
  void idle.during(() => new Promise(() => undefined));
  vi.setSystemTime(Date.now() - 60 * MINUTE);
  expect(idle.isLive).toBe(true);
  await vi.advanceTimersByTimeAsync(41 * MINUTE);
  expect(idle.isLive).toBe(false);
});

it('counts from the first entry on, until the visit ends', async () => {
  const idle = TestBed.inject(IdleService);
  const actions: string[] = [];
  const watch = idle.idleHandler().subscribe(({ action }) => actions.push(action));
  const touch = (type: string) => document.dispatchEvent(new Event(type));
  touch('mousedown');
  await vi.advanceTimersByTimeAsync(11 * MINUTE);
  touch('input');
  await vi.advanceTimersByTimeAsync(9 * MINUTE);
  TestBed.inject(VisitService).end();
  await vi.advanceTimersByTimeAsync(11 * MINUTE);
  expect(actions).toEqual([]);
  touch('input');
  await vi.advanceTimersByTimeAsync(11 * MINUTE);
  expect([actions[0], actions.at(-1), watch.closed]).toEqual(['START_IDLE', 'TIMEOUT', true]);
});
