/*
 * Shows the variable income movements of an account, with the columns and cards that securities
 * share. The page adds only the negotiation price to both, while the base class drives the loading
 * through ask and findGroup.
 */
import { Component, inject } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { SecurityMovement } from '@shared/services/movements/records';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';
import { MovementMarket } from '@shared/utils/models/movements';
import { security, securityCard, securityColumns, taxes } from '../securities';

/** What happened with the client's variable income. */
@Component({
  selector: 'app-variable',
  standalone: false,
  template: `
    <app-movements-frame
      heading="variableincome.config.labels.TITLE"
      color="fixedincome"
      balanceLabel="movements.header.labels.MARKET_VALUE"
      [page]="this"
    >
      <app-movements-list periodPlace="card" [page]="this" [view]="view" />
    </app-movements-frame>
  `,
})
export class VariablePage extends MovementMarket<SecurityMovement> {
  private readonly movements = inject(MovementsService);
  protected override readonly breakpointDesktop = 992;
  /**
   * securityColumns puts the price between the nominal and the value, which makes eight columns
   * instead of seven. On the card it comes before the net value.
   */
  protected readonly view: MovementView<SecurityMovement> = {
    columns: securityColumns(taxes, security.price),
    card: securityCard(security.price),
  };

  protected ask(account: string) {
    return this.movements.getVariableIncomeMovements(account);
  }

  /**
   * Searches from the end, so the last of several groups with this name counts; undefined if there
   * is none.
   */
  protected override findGroup(groups: ProductGroup[]) {
    return groups.findLast(({ producto }) => producto === constants.config.markets.names.VARIABLE);
  }
}
