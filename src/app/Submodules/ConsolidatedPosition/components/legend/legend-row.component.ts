import { Component, input } from '@angular/core';

/** One row of a chart's legend: the colour, the name with its share, the amount, and a mark that explains it. */
@Component({
  selector: 'app-legend-row',
  standalone: false,
  template: `
    <i [style.background]="color()"></i>
    <div>
      <span><ng-content /></span>
      @if (amount()) {
        <span class="amount">{{ amount() }}</span>
      }
    </div>
    @if (note()) {
      <app-explain [message]="note()" />
    }
  `,
  styleUrl: './legend-row.component.scss',
  host: { '[class.strong]': 'isStrong()' },
})
export class LegendRowComponent {
  readonly color = input<string>();
  readonly amount = input('');
  readonly note = input<string>();
  /** The entry stands out in the chart. */
  readonly isStrong = input(false);
}
