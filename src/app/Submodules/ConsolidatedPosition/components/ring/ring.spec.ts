import { CommonModule } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { anglesOf, highlightOf, mainIndex, RingMeasures, RingSlice, startOf } from './ring';
import { RingComponent } from './ring.component';

const slice = (amount: unknown, share = 0) => ({ name: '', amount, share, color: undefined }) as RingSlice;

it('slices share the circle in the order of the list; what is not positive takes no part', () => {
  const angles = anglesOf([slice(1), slice(-4), slice('3'), slice(undefined)], 'amount');
  const parts = angles.map(({ startAngle, endAngle }) => (endAngle - startAngle) / (2 * Math.PI));
  expect(parts).toEqual([0.25, 0, 0.75, 0]);
  expect(angles[2].startAngle).toBe(angles[0].endAngle);
});

it.each([
  [[], -1],
  [[20, 40, 40], 1],
  [[0, 0], 0],
  [['9.5', '50.25', '40.25'], 1],
  [[null, 3], 1],
])('the main slice of the shares %j is number %i', (shares, index) => {
  expect(mainIndex(shares.map((share) => ({ share }) as RingSlice))).toBe(index);
});

it.each([
  [1, 400, 1500],
  [3, 1200, 4500],
  [18, 1200, 4500],
])('of %i slices the last one opens after %i ms, and the largest stands out after %i', (count, last, highlight) => {
  const measures = { delay: 400, step: 400, highlight: 1500 } as RingMeasures;
  expect([startOf(count - 1, count, measures), highlightOf(count, measures)]).toEqual([last, highlight]);
});

it.each([
  ['the largest slice stands out by itself', false, [1]],
  ['a tap before it has the last word', true, [2]],
])('%s', (_case, isTapped, expected) => {
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  TestBed.configureTestingModule({ declarations: [RingComponent], imports: [CommonModule] });
  const ring = TestBed.createComponent(RingComponent);
  const chosen: number[] = [];
  ring.componentInstance.choose.subscribe((index) => chosen.push(index));
  const slices = [20, 50, 30].map((share) => ({ ...slice(1, share), name: `${share}` }));
  ring.componentRef.setInput('slices', slices);
  const measures = { size: 9, outer: 4, inner: [3, 2], sizedBy: 'amount', highlight: 100, chosen: [1, 1], others: 0 };
  ring.componentRef.setInput('measures', measures);
  ring.detectChanges();
  TestBed.tick();
  const paths = (ring.nativeElement as Element).querySelectorAll('path');
  if (isTapped) paths[2].dispatchEvent(new MouseEvent('click'));
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  expect(chosen).toEqual(expected);
});
