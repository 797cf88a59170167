import { Component, input } from '@angular/core';

/** The figure that a page is about, with its label; a mark between its tags stands before the label, or behind it when it says `after`. A long figure gets smaller, never cut. */
@Component({
  selector: 'app-figure',
  standalone: false,
  template: `
    <div class="figure" [class.figure--second]="isSecond()" [style.--chars]="value().length">
      <span class="figure__label"><ng-content />{{ label() }} <ng-content select="[after]" /></span>
      @if (value()) {
        &ngsp;<strong class="figure__value">{{ value() }}</strong>
      }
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
