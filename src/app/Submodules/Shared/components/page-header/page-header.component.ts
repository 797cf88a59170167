import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/**
 * The dark band on top of a page: the way back, the title, and what the page puts into it, such as its figures.
 * A button marked with `bar` stands beside the way back.
 */
@Component({
  selector: 'app-page-header',
  standalone: false,
  template: `
    <header class="page-header">
      <div class="page-header__bar">
        @if (back()) {
          <button type="button" [attr.id]="idBack() || null" (click)="goBack.emit()">
            <img [src]="arrow" alt="" /> {{ back() }}
          </button>
        }
        <ng-content select="[bar]" />
      </div>
      <div class="page-header__main">
        @if (heading()) {
          <h1 [class.market]="color()" [style.--color]="color()">{{ heading() }}</h1>
        }
        <ng-content />
      </div>
    </header>
  `,
})
export class PageHeaderComponent {
  /** Where the way back leads; without it there is none. */
  readonly back = input.required<string>();
  readonly idBack = input('');
  readonly heading = input('');
  /** The colour of the market that the title names. */
  readonly color = input<string>();
  readonly goBack = output<void>();
  protected readonly arrow = constants.images.auth.icon_back;
}
