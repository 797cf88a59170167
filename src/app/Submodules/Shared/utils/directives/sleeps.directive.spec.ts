import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SleepsDirective } from './sleeps.directive';

@Component({ selector: 'app-step', template: '<button>Pagar</button>', hostDirectives: [SleepsDirective] })
class StepComponent {}

afterEach(() => vi.useRealTimers());

// Each tap with the time that has passed since the last one, in ms, and whether the step took it.
it.each<[string, [wait: number, on: 'step' | 'list' | 'dialog', isTaken?: boolean][]]>([
  [
    'a new one',
    [
      [450, 'step', false],
      [450, 'step', false],
      [550, 'step', true],
    ],
  ],
  [
    'behind a list, for whom is quick',
    [
      [600, 'list'],
      [200, 'step', false],
      [350, 'step', true],
      [50, 'step', true],
    ],
  ],
  [
    'behind a dialog or an overlay, for whom goes on tapping',
    [
      [600, 'dialog'],
      [400, 'step', false],
      [400, 'step', false],
      [550, 'step', true],
    ],
  ],
])('a step sleeps until taps rest: %s', (_name, taps) => {
  vi.useFakeTimers();
  const step = TestBed.createComponent(StepComponent);
  step.detectChanges();
  vi.advanceTimersToNextFrame();
  const host = step.nativeElement as HTMLElement;
  for (const [wait, on, isTaken] of taps) {
    vi.advanceTimersByTime(wait);
    step.detectChanges();
    const isAwake = !host.classList.contains('asleep');
    const target = on === 'step' ? host : document.body.appendChild(document.createElement('div'));
    target.classList.toggle('sheet--list', on === 'list');
    target.dispatchEvent(new Event('pointerdown', { bubbles: true }));
    if (on === 'step') expect(isAwake).toBe(isTaken);
  }
});
