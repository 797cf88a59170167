import { Component, contentChild, inject, input, linkedSignal, TemplateRef } from '@angular/core';
import { ListPage, ListsService } from '@shared/services/lists/lists.service';
import { constants } from '@shared/utils/config/constants';

const ORDERS: [string, string] = ['ascending', 'descending'];

/** A list of cards, each drawn by the template between its tags. It can grow page by page, and be sorted by one field. */
@Component({
  selector: 'app-card-list',
  standalone: false,
  template: `
    <div class="top">
      @if (heading()) {
        <h2>{{ heading() | translate }}</h2>
      }
      @if (sortBy() && items().length) {
        <button type="button" class="button button--plain" [class.active]="orderBy() === descending" (click)="onSort()">
          <img [src]="icon" alt="" />
          {{ (orderBy() === descending ? 'lists.BYNAMEDESC' : 'lists.BYNAME') | translate }}
        </button>
      }
    </div>
    <div class="list">
      @for (item of page().list; track item) {
        <ng-container [ngTemplateOutlet]="card()" [ngTemplateOutletContext]="{ $implicit: item }" />
      } @empty {
        <app-message-warning [icon]="info" [errorMessage]="nothing() | translate" />
      }
    </div>
    <app-loadmore [dataListNext]="page().moreItemsList" [loadMoreData]="loadMoreData" />
  `,
  styleUrl: './card-list.component.scss',
})
export class CardListComponent<T extends object> {
  private readonly lists = inject(ListsService);
  readonly items = input.required<T[]>();
  /** The language key of the title. */
  readonly heading = input('');
  /** The language key of what an empty list says. */
  readonly nothing = input('lists.NO_TITLES');
  readonly isPaged = input(false);
  readonly sortBy = input<keyof T>();
  protected readonly card = contentChild.required(TemplateRef);

  /** The cards on screen, and those that wait. */
  protected readonly page = linkedSignal<ListPage<T>>(() =>
    this.isPaged() ? this.lists.loadMore([], this.items()) : { list: this.items(), moreItemsList: [] },
  );
  protected readonly orderBy = linkedSignal({ source: this.items, computation: () => ORDERS[0] });
  protected readonly descending = ORDERS[1];
  protected readonly icon = constants.images.order;
  protected readonly info = constants.images.auth.icon_info_blue_bold;

  /** The next cards stand below the others, sorted or not. */
  protected readonly loadMoreData = (): void =>
    this.page.update(({ list, moreItemsList }) => this.lists.loadMore(list, moreItemsList));

  /** A list comes in the order of the bank; the first tap turns it from Z to A. */
  protected onSort(): void {
    const { list, orderBy } = this.lists.orderBy(this.page().list, this.sortBy()!, this.orderBy(), ORDERS);
    this.orderBy.set(orderBy);
    this.page.update(({ moreItemsList }) => ({ list, moreItemsList }));
  }
}
