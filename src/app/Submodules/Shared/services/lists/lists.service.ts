import { Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { orderByProperty } from '@shared/utils/lists';

/** The rows on screen, and those that wait. */
export interface ListPage<T> {
  list: T[];
  moreItemsList: T[];
}

/** A sorted list, and the key of its order. */
export interface ListSort<T> {
  orderBy: string;
  list: T[];
}

/** What the bank answers for the derivatives: the list lies inside it, if there is one. */
export interface DerivativesAnswer<T> {
  responseFutures?: { data?: T[] | null } | null;
}

/** Pages and sorts lists that are on the device already. */
@Injectable({ providedIn: 'root' })
export class ListsService {
  private readonly itemsPerPage = constants.config.lists.ITEMS_PER_PAGE;

  /** Moves the next page of the waiting rows to the end of the shown ones. */
  loadMore<T>(list: T[], moreItemsList: T[]): ListPage<T> {
    return {
      list: [...list, ...moreItemsList.slice(0, this.itemsPerPage)],
      moreItemsList: moreItemsList.slice(this.itemsPerPage),
    };
  }

  /** Sorts by a field: descending when the list stands in the ascending order of that field, else ascending. */
  orderBy<T>(list: T[], property: keyof T, orderBy: string, [ascending, descending]: [string, string]): ListSort<T> {
    const sorted = this.orderByProperty([...list], property);
    return orderBy === ascending
      ? { orderBy: descending, list: sorted.reverse() }
      : { orderBy: ascending, list: sorted };
  }

  orderByProperty<T>(list: T[], property: keyof T): T[] {
    return orderByProperty(list, property);
  }

  // Nobody calls what follows.

  /** The same for the derivatives. The caller's answer stays whole. */
  loadMorederivates<T, A extends DerivativesAnswer<T>>(list: T[], answer: A): { list: T[]; moreItemsList: A } {
    const page = this.loadMore(list, answer.responseFutures?.data ?? []);
    const responseFutures = { ...answer.responseFutures, data: page.moreItemsList };
    return { list: page.list, moreItemsList: { ...answer, responseFutures } };
  }
}
