import { Directive, ElementRef, inject, signal } from '@angular/core';

/** For how long taps have to rest, in ms. */
export const SLEEP = 500;

/**
 * For what comes up where the client has just tapped, such as the next step of a flow: a second quick tap would press what
 * now stands in the same place, and choose an account or pay. So nothing in it can be tapped for half a second, and each tap
 * meanwhile, or on what covers it, begins that anew.
 */
@Directive({
  host: { '[class.asleep]': 'isAsleep()', '(document:pointerdown)': 'onTouch($event)' },
})
export class SleepsDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly isAsleep = signal(true);
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    this.sleep();
  }

  protected onTouch({ target }: Event): void {
    if (this.isAsleep() || !this.host.contains(target as Node)) this.sleep();
  }

  private sleep(): void {
    this.isAsleep.set(true);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.isAsleep.set(false), SLEEP);
  }
}
