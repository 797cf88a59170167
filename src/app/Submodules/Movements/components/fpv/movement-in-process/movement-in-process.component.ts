import { Component, computed, input, signal } from '@angular/core';
import type { PendingFpvMovement } from '@shared/services/movements/records';
import { constants } from '@shared/utils/config/constants';

/** A pension movement that the bank has taken and not yet settled. The arrow opens where the money goes. */
@Component({
  selector: 'app-movement-in-process',
  standalone: false,
  templateUrl: './movement-in-process.component.html',
  styleUrl: './movement-in-process.component.scss',
})
export class MovementInProcessComponent {
  readonly movement = input.required<PendingFpvMovement>();
  readonly openDetails = signal(false);
  /** Moves money between the portfolios of the account: no bank is concerned. */
  protected readonly isRecomposition = computed(() => this.movement().operationType?.toLowerCase() === 'recomposición');
  protected readonly arrow = constants.images.arrowDownGreen;

  protected openCard(): void {
    this.openDetails.update((isOpen) => !isOpen);
  }
}
