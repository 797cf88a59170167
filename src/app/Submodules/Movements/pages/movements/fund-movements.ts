import { computed, DestroyRef, Directive, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import type { Rows } from '@shared/services/movements/movements.service';
import { MovementMarket } from '@shared/utils/models/movements';

/** The amount of a movement on its card. */
export const amount = {
  type: 'money',
  title: 'movements.fics.movements.labels.table.VALUE',
  isStrong: true,
  isRed: isBelowZero,
} as const;

/**
 * Base of the movements of funds and pensions. The client chooses a fund and one of its charges, or an account and one of
 * its portfolios, and sees what is settled there and what is still in process.
 */
@Directive()
export abstract class FundMovements<Fund, Charge, Pending> extends MovementMarket<Fund> {
  /** Once the client has left, the page asks for nothing more: a failure would be told on another page. */
  protected readonly view = inject(DestroyRef);
  readonly selectedFundInput = new FormControl<Fund | null>(null);
  readonly selectedFundInputCharge = new FormControl<Charge | null>(null);
  protected readonly fund = toSignal(this.selectedFundInput.valueChanges);
  protected readonly charge = toSignal(this.selectedFundInputCharge.valueChanges);
  protected readonly charges = computed(() => this.chargesOf(this.fund()));
  readonly selectedTab = signal('settled');
  /** All that is in process; none while it is on its way, null when it could not be loaded. */
  readonly movementsInProgress = signal<Pending[] | null | undefined>(undefined);

  constructor() {
    super();
    this.selectedFundInput.valueChanges.subscribe((fund) =>
      this.selectedFundInputCharge.setValue(this.chargesOf(fund)[0] ?? null),
    );
  }

  protected abstract chargesOf(fund: Fund | null | undefined): Charge[];
  protected abstract getMovementsInProgress(): Promise<Rows<Pending>>;

  protected override async load(): Promise<void> {
    await super.load();
    const first = this.dataMovementsAll()?.[0];
    if (!first || this.view.destroyed) return;
    this.selectedFundInput.setValue(first);
    // What is settled can be read meanwhile.
    void this.getMovementsInProgress().then((movements) => this.movementsInProgress.set(movements ?? null));
  }
}
