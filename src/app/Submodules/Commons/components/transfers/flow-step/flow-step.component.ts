import { Component, computed, ElementRef, inject, input, output, signal } from '@angular/core';
import type { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';

/** For how long a new step takes no taps, in ms. */
const SLEEP = 500;

/**
 * The frame of every step of a flow: header, compact header, step marks, buttons. Between its tags stands what the client
 * does; beside that, or on phones below it, what is marked with `aside`; in the header what is marked with `from`; and at
 * the end the buttons, marked with `actions`, "Regresar" first.
 */
@Component({
  selector: 'app-flow-step',
  standalone: false,
  templateUrl: './flow-step.component.html',
  styleUrl: './flow-step.component.scss',
  host: { '(document:pointerdown)': 'onTouch($event)' },
})
export class FlowStepComponent {
  readonly heading = input.required<string>();
  /** The place of this step among the flow's, from 1. */
  readonly step = input.required<number>();
  readonly steps = input(4);
  /** What the way back leads to; without it there is none. */
  readonly back = input('');
  readonly goBack = output<void>();
  /** The service of the flow that "Cancelar" leaves; without it there is no "Cancelar". */
  readonly flow = input<Pick<TransactionsFIC<object>, 'cancelTransaction'>>();
  /** The compact header appears when the page is scrolled by more than so many pixels; with 0 it never does. */
  readonly compactFrom = input(0);
  /** How the ids of the headers' buttons begin, such as "withdrawalFIC". */
  readonly ids = input('');
  /** Where what the step shows could not be loaded: the way to try again, which takes its place. */
  readonly retry = input<(() => unknown) | false>(false);

  protected readonly marks = computed(() => Array.from({ length: this.steps() }, (_, index) => index + 1));
  /**
   * Who taps again on the step before, or on what covers this one, would hit what now stands in the same place, and pay. So
   * each such tap lets the step sleep on: nothing in it is chosen before it could be seen.
   */
  protected readonly isAsleep = signal(true);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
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
