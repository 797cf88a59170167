import { Component, computed, input, output } from '@angular/core';
import { SleepsDirective } from '@shared/utils/directives/sleeps.directive';
import type { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';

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
  hostDirectives: [SleepsDirective],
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
}
