import { Component, input } from '@angular/core';

/** The figure that a page is about, with its label. A long one gets smaller, never cut. */
@Component({
  selector: 'app-figure',
  standalone: false,
  template: `
    <div class="figure" [class.figure--second]="isSecond()" [style.--chars]="value().length">
      <strong class="figure__value">{{ value() }}</strong>
      <span class="figure__label">{{ label() }}</span>
    </div>
  `,
  styles: ':host { display: block; }',
})
export class FigureComponent {
  /** The figure as it is to be read. */
  readonly value = input.required<string>();
  readonly label = input('');
  /** A figure that stands beside the main one. */
  readonly isSecond = input(false);
}
