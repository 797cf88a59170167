import { Component, ElementRef, inject, input, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { SleepsDirective } from '@shared/utils/directives/sleeps.directive';

/** How far the finger moves before the sheet follows, and how far down or up it lets go to close or to open it, in px. */
const START = 5;
const CLOSE = 250;
const EXPAND = 150;

/**
 * The frame of the sheets in which a client chooses a charge, or reads what to accept: its title, and the rest between its
 * tags. On phones it follows the finger: down to close it, up to see it whole.
 */
@Component({
  selector: 'app-transfer-sheet',
  standalone: false,
  template: `
    <span class="sheet__handle"></span>
    <div class="sheet__top">
      <h2>{{ heading() }}</h2>
      <button appClose (click)="close()"></button>
    </div>
    <ng-content />
  `,
  styleUrl: './transfer-sheet.component.scss',
  hostDirectives: [SleepsDirective],
  host: {
    class: 'sheet',
    '[class.expanded]': 'isExpanded()',
    '[class.dragged]': 'drag() !== 0',
    '[style.--drag]': 'drag() + "px"',
    '(touchstart)': 'onStart($event)',
    '(touchmove)': 'onMove($event)',
    '(touchend)': 'onRelease()',
    '(touchcancel)': 'drag.set(0)',
    '(scroll)': 'onScroll()',
  },
})
export class TransferSheetComponent {
  private readonly sheet = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly close = modalCloser();
  private from = 0;

  readonly heading = input.required<string>();
  protected readonly isExpanded = signal(false);
  /** How far down the finger has moved the sheet. */
  protected readonly drag = signal(0);

  protected onStart({ touches }: TouchEvent): void {
    this.from = touches[0].clientY;
  }

  protected onMove(event: TouchEvent): void {
    const way = event.touches[0].clientY - this.from;
    // An expanded sheet scrolls; only at its top it can be pulled down.
    const isScrolling = this.isExpanded() && (way < 0 || this.sheet.scrollTop > 0);
    if (isScrolling || (this.drag() === 0 && Math.abs(way) <= START)) return;
    event.preventDefault();
    this.drag.set(way);
  }

  protected onRelease(): void {
    const way = this.drag();
    this.drag.set(0);
    if (way > CLOSE) void this.close();
    else if (way !== 0) this.isExpanded.set(way < -EXPAND);
  }

  /** Back at its top, the sheet takes its place again. */
  protected onScroll(): void {
    if (this.sheet.scrollTop <= 0) this.isExpanded.set(false);
  }
}
