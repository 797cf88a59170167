/*
 * Shows the money movements of an account as a table of seven columns or as cards. The base class
 * calls ask with an account, and the view tells the list how to present the rows that come back.
 * Table and cards share the definition of the net value, so a change to it reaches both. The
 * columns are exported because components outside this page build their tables from them.
 */
import { Component, inject } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import { isBelowZero, type MovementValue } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { PortfolioMovement } from '@shared/services/movements/records';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';
import { MovementMarket } from '@shared/utils/models/movements';

/**
 * Used as the last column of the table and the only detail of the card. Both keep isBelowZero,
 * whereas the cards of securities replace it to show zero in red as well.
 */
const netValue: MovementValue<PortfolioMovement> = {
  field: 'valorNeto',
  type: 'money',
  title: 'movements.portfolio.movements.labels.NET_VALUE',
  isStrong: true,
  isRed: isBelowZero,
};

/** The movements as a table. */
export const portfolioColumns: MovementColumn<PortfolioMovement>[] = [
  { field: 'fecha', type: 'date', title: 'movements.portfolio.movements.labels.DATE' },
  { field: 'tipoOperacion', type: 'text', title: 'movements.portfolio.movements.labels.OPERATION_TYPE' },
  { field: 'detalle', type: 'text', title: 'movements.portfolio.movements.labels.DETAIL' },
  { field: 'valor', type: 'money', title: 'movements.portfolio.movements.labels.VALUE', isRed: isBelowZero },
  { field: 'gmf', type: 'money', title: 'movements.portfolio.movements.labels.GMF' },
  {
    field: 'retencion',
    type: 'money',
    title: 'movements.portfolio.movements.labels.RETEFUENTE',
    below: { field: 'reteica', type: 'money', title: 'movements.portfolio.movements.labels.RETEICA' },
  },
  netValue,
];

/** What happened with the money that the client can dispose of. */
@Component({
  selector: 'app-portfolio',
  standalone: false,
  template: `
    <app-movements-frame
      heading="portfolio.config.labels.TITLE"
      color="portfolio"
      balanceLabel="movements.header.labels.MARKET_VALUE"
      [page]="this"
    >
      <app-movements-list periodPlace="above" [page]="this" [view]="view" />
    </app-movements-frame>
  `,
})
export class PortfolioPage extends MovementMarket<PortfolioMovement> {
  private readonly movements = inject(MovementsService);
  /**
   * The card leaves out the gross value, GMF and withholdings, which only the table shows.
   */
  protected readonly view: MovementView<PortfolioMovement> = {
    columns: portfolioColumns,
    card: {
      date: 'fecha',
      kind: { field: 'tipoOperacion', type: 'text' },
      name: 'detalle',
      details: [netValue],
    },
  };

  protected ask(account: string) {
    return this.movements.getPortfolio(account);
  }

  /**
   * Takes the last group with this product name: if the second and the fourth match, the fourth is
   * chosen. Without a match the result is undefined.
   */
  protected override findGroup(groups: ProductGroup[]) {
    return groups.findLast(({ producto }) => producto === constants.config.markets.names.PORTFOLIO);
  }
}
