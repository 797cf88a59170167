/*
 * Offers the choice between a year and months as two radio buttons, and gives it out as a pair of
 * flags of which one is true. Nothing is chosen at first, and nothing is emitted before a click.
 */
import { Component, output, signal } from '@angular/core';

/** Which statements of the brokerage the client wants. */
export interface PeriodicitySelection {
  isYear: boolean;
  isMonth: boolean;
}

/** The choice between the statement of a year and those of months. */
@Component({
  selector: 'app-radio-options',
  standalone: false,
  template: `
    <h2 id="kind">{{ 'documents.PERIODICITY' | translate }}</h2>
    <div class="choices" role="radiogroup" aria-labelledby="kind">
      @for (option of options; track option.text) {
        <button
          type="button"
          class="choice"
          role="radio"
          [attr.aria-checked]="option.value === valueSelected()"
          (click)="onChangeValue(option.value)"
        >
          <span>{{ option.text | translate }}</span>
        </button>
      }
    </div>
  `,
  styleUrl: '../choices.scss',
})
export class RadioOptionsComponent {
  readonly valueRadio = output<PeriodicitySelection>();
  /**
   * The template finds the marked option by identity, so these objects must be made once and kept;
   * fresh ones at each reading would never equal the chosen one.
   */
  protected readonly options = [
    { text: 'documents.YEARLY', value: { isYear: true, isMonth: false } },
    { text: 'documents.MONTHLY', value: { isYear: false, isMonth: true } },
  ];
  protected readonly valueSelected = signal<PeriodicitySelection | undefined>(undefined);

  protected onChangeValue(value: PeriodicitySelection): void {
    this.valueSelected.set(value);
    // A second click on the same option emits again, though the signal doesn't change.
    this.valueRadio.emit(value);
  }
}
