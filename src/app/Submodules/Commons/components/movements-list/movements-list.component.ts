import { Component, input } from '@angular/core';
import type { MovementMarket } from '@shared/utils/models/movements';
import type { MovementCard } from '../card-movements/card-movements.component';
import type { MovementColumn } from '../movements-table/movements-table.component';

/** What a page shows of each movement: all of it on wide screens, the most important on a phone. */
export interface MovementView<T> {
  columns: MovementColumn<T>[];
  card: MovementCard<T>;
}

/** The movements of a market: rows of a table on wide screens, a card on phones. */
@Component({
  selector: 'app-movements-list',
  standalone: false,
  template: `
    @if (page().dataMovementsAll()) {
      @let movements = page().dataMovements() ?? [];
      @if (periodPlace() === 'above' || (periodPlace() === 'card' && (page().isDesktop || !movements.length))) {
        <p class="quiet">{{ page().period }}</p>
      }
      @if (!movements.length) {
        <app-message-warning [errorMessage]="'lists.NO_MOVEMENTS' | translate" />
      } @else if (!page().isDesktop) {
        <app-card-movements [movements]="movements" [card]="view().card">
          @if (periodPlace() === 'card') {
            <p class="quiet">{{ page().period }}</p>
          }
        </app-card-movements>
      } @else {
        <app-movements-table [movements]="movements" [columns]="view().columns" />
      }
      <app-loadmore [dataListNext]="page().dataMovementsNext()" [loadMoreData]="page().loadMoreData" />
    }
  `,
  host: { class: 'column' },
  styles: `
    app-card-movements .quiet {
      padding-bottom: var(--space-3);
    }
  `,
})
export class MovementsListComponent<T extends object> {
  readonly page = input.required<MovementMarket<T>>();
  readonly view = input.required<MovementView<T>>();
  /** Where the page names its period: in the card on phones, or above the movements. */
  readonly periodPlace = input<'card' | 'above'>();
}
