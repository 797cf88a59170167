import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import { ListPage, ListsService } from '@shared/services/lists/lists.service';
import type { FicChargeMovement, FicMovementsCharge, FicMovementsFund } from '@shared/services/movements/records';
import { constants } from '@shared/utils/config/constants';

const columns: MovementColumn<FicChargeMovement>[] = [
  { field: 'date', type: 'date', title: 'movements.fics.movements.labels.table.DATE' },
  { field: 'transaction', type: 'capitals', title: 'movements.fics.movements.labels.table.TRANSACTION' },
  { field: 'detail', type: 'text', title: 'movements.fics.movements.labels.table.DESCRIPTION' },
  { field: 'unitValue', type: 'money', title: 'movements.fics.movements.labels.table.UNIT_VALUE' },
  { field: 'unitsNumber', type: 'number', title: 'movements.fics.movements.labels.table.NUMBER_UNITS' },
  {
    field: 'value',
    type: 'money',
    title: 'movements.fics.movements.labels.table.VALUE',
    isStrong: true,
    isRed: isBelowZero,
  },
];

/** A charge of a fund with its totals, and the way to its movements. */
@Component({ selector: 'app-fic-charge', standalone: false, templateUrl: './fic-charge.html' })
export class FicChargeComponent {
  private readonly router = inject(Router);
  readonly charge = input.required<FicMovementsCharge>();
  readonly fund = input<FicMovementsFund>();
  protected readonly arrowGreenIcon = constants.images.arrowDownGreen;

  readonly showMovements = (): Promise<boolean> =>
    this.router.navigateByUrl(constants.endpoints.consolidated_movements_fic);
}

/** The movements of a charge, page by page. */
@Component({ selector: 'app-fic-charge-list', standalone: false, templateUrl: './fic-charge-list.html' })
export class FicsChargeListComponent {
  readonly movements = input.required<FicChargeMovement[]>();
}

/** One movement of a charge in two lines. */
@Component({ selector: 'app-fic-charge-item', standalone: false, templateUrl: './fic-charge-item.html' })
export class FicsChargeItemComponent {
  readonly movement = input.required<FicChargeMovement>();
}

/** The place of a header for phones. */
@Component({
  selector: 'app-fic-charge-mobile-header',
  standalone: false,
  template: `<p>fic-charge-mobile-header works!</p>`,
})
export class FicChargeMobileHeaderComponent {}

/** A fund with the movements of one of its charges, at first of the first. */
@Component({ selector: 'app-fic-item', standalone: false, templateUrl: './fic-item.html' })
export class FicItemComponent {
  readonly fund = input.required<FicMovementsFund>();
  protected readonly selectedCharge = linkedSignal(() => this.fund().charges?.at(0));

  onSelectTab(charge: FicMovementsCharge): void {
    this.selectedCharge.set(charge);
  }
}

/** The totals of a charge. A tap shows its movements, another hides them. */
@Component({ selector: 'app-fic-movement', standalone: false, templateUrl: './fic-movement.html' })
export class FicMovementComponent {
  readonly charge = input.required<FicMovementsCharge>();
  protected readonly isShowMovements = signal(false);
  protected readonly arrowGreenIcon = constants.images.arrowDownGreen;

  showMovements(): void {
    this.isShowMovements.update((isShown) => !isShown);
  }
}

/** The movements of a charge as a table, page by page. */
@Component({ selector: 'app-fic-movement-list', standalone: false, templateUrl: './fic-movement-list.html' })
export class FicMovementListComponent {
  private readonly lists = inject(ListsService);
  readonly movements = input.required<FicChargeMovement[]>();
  protected readonly columns = columns;
  protected readonly page = linkedSignal<ListPage<FicChargeMovement>>(() => this.lists.loadMore([], this.movements()));

  protected readonly loadMoreData = (): void =>
    this.page.update(({ list, moreItemsList }) => this.lists.loadMore(list, moreItemsList));
}

/** One movement of a charge as a row. */
@Component({ selector: 'app-fic-movement-item', standalone: false, templateUrl: './fic-movement-item.html' })
export class FicMovementItemComponent {
  readonly movement = input.required<FicChargeMovement>();
  protected readonly columns = columns;
}
