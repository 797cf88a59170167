/*
 * Asks for the client's pension products and shows them as a list inside the common position
 * frame. The class gives PositionMarket just the market's name and the way to ask; the template
 * reads the products from dataMarket.
 */
import { Component } from '@angular/core';
import { answerOf } from '@shared/services/http/http-custom.service';
import type { FpvProduct } from '@shared/services/position/position.service';
import { constants } from '@shared/utils/config/constants';
import { PositionMarket } from '@shared/utils/models/position-market-simple';

/** The client's voluntary pension: the accounts of all its products, with their portfolios. */
@Component({
  selector: 'app-voluntary-funds',
  standalone: false,
  template: `
    <app-position-frame
      [page]="this"
      [heading]="'fpv.config.labels.TITLE' | translate"
      [balanceLabel]="'fpv.config.labels.TOTAL_AMOUNT' | translate"
      cssClass="page-body--list"
    >
      @if (dataMarket(); as products) {
        <app-products [products]="products" />
      }
    </app-position-frame>
  `,
})
export class VoluntaryFundsPage extends PositionMarket<FpvProduct[]> {
  protected override readonly marketName = constants.config.markets.names.FPV;

  /** Without a product there is nothing to ask for further. */
  protected override async ask(): Promise<FpvProduct[] | undefined> {
    const reply = await answerOf(this.positionService.getAlternativesFPV());
    const products = reply?.fundAlternatives?.data ?? [];
    // One product without a code makes the whole result undefined: of three products with two
    // codes, none is returned. The length is tested as well because every is true for an empty
    // list.
    return products.length && products.every(({ productCode }) => productCode) ? products : undefined;
  }
}
