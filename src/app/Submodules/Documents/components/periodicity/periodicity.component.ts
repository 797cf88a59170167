/*
 * Holds the client's choice of periods and gives it out when the client confirms. Taps go through
 * chooseRange and chooseMonth, which keep ranges and single months apart, and the disabled flags
 * derive from the same selection. Its shape tells the kinds apart: an array holds months, a lone
 * entry is a range.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import type { PeriodEntry, PeriodicityTable } from '@shared/utils/lists';
import { chooseMonth, chooseRange, PeriodSelection } from './period-selection';

/** Lets the client choose some months back or up to three single months, never both. */
@Component({
  selector: 'app-periodicity',
  standalone: false,
  templateUrl: './periodicity.component.html',
  styleUrl: '../choices.scss',
})
export class PeriodicityComponent {
  readonly periodicutyData = input.required<PeriodicityTable>();
  /** The client wants the statements of this choice. */
  readonly selectedPeriodicity = output<PeriodSelection>();

  protected readonly dataSelected = signal<PeriodSelection>([]);
  protected readonly ranges = computed(() => this.periodicutyData().values_left.slice(0, 4));
  protected readonly months = computed(() => this.periodicutyData().values_right.slice(0, 3));
  protected readonly isDisabledMonth = computed(() => !Array.isArray(this.dataSelected()));
  /**
   * With an empty array nothing is blocked, and with one month the ranges are. A chosen range
   * blocks the months but not the other ranges, so it can still be swapped.
   */
  protected readonly isDisabledLastMonths = computed(
    () => [this.dataSelected()].flat().length > 0 && !this.isDisabledMonth(),
  );
  protected readonly onClick = () => this.selectedPeriodicity.emit(this.dataSelected());
  /**
   * Public, so that a parent can empty the choice; the empty array opens both kinds again.
   */
  readonly clearSelectPeriodicity = (): void => this.dataSelected.set([]);

  protected onRange(entry: PeriodEntry): void {
    this.dataSelected.update((selection) => chooseRange(selection, entry));
  }

  protected onMonth(entry: PeriodEntry): void {
    this.dataSelected.update((selection) => chooseMonth(selection, entry));
  }

  protected isChosen(entry: PeriodEntry): boolean {
    // Compares by identity, so a range and a month with the same code are not both marked.
    return [this.dataSelected()].flat().includes(entry);
  }
}
