import { computed, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { followControl } from '@shared/utils/follow-control';
import type { FicCharge } from '@shared/utils/models/transactions/records';

/** How much leaves a fund, and from which of its charges. Its component makes it while it is built itself. */
export class SourceAmount {
  /** The charge from which the money goes, and the amount that stands there. */
  readonly charge = signal<FicCharge | undefined>(undefined);
  readonly control = new FormControl<number | null>(null);
  private readonly typed = followControl(signal(this.control), ({ value }) => value, null);
  /** The charges of which all the money shall go. Each one keeps its tick while another one is chosen. */
  private readonly ticked = signal<readonly (FicCharge | undefined)[]>([]);
  readonly isWhole = computed(() => this.ticked().includes(this.charge()));
  readonly total = computed(() => this.typed() ?? 0);

  selectCharge(charge: FicCharge): void {
    this.charge.set(charge);
    this.fill();
  }

  onCheck(isWhole: boolean): void {
    const others = this.ticked().filter((charge) => charge !== this.charge());
    this.ticked.set(isWhole ? [...others, this.charge()] : others);
    this.fill();
  }

  /** Another charge, or another tick, begins with its own amount. */
  private fill(): void {
    // The bank may write it as a text.
    const value = this.isWhole() ? Number(this.charge()!.cancellationAvailableValue) : null;
    this.control.reset({ value, disabled: this.isWhole() });
  }
}
