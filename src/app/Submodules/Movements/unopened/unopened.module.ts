import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { FicTotalsModule } from '../components/fics/totals.module';
import * as fundCards from './fund-cards/fund-cards';
import * as pensionCards from './pension-cards';
import * as rows from './rows';

/** What no page of this section opens: the cards of the funds. */
@NgModule({
  declarations: [
    fundCards.FicChargeComponent,
    fundCards.FicChargeMobileHeaderComponent,
    fundCards.FicItemComponent,
    fundCards.FicMovementComponent,
    fundCards.FicMovementItemComponent,
    fundCards.FicMovementListComponent,
    fundCards.FicsChargeItemComponent,
    fundCards.FicsChargeListComponent,
  ],
  imports: [CommonsModule, FicTotalsModule],
})
export class FundCardsUnopenedModule {}

/** Their like for the pension. */
@NgModule({
  declarations: [
    pensionCards.FicChargeComponent,
    pensionCards.FicChargeItemComponent,
    pensionCards.FicChargeListComponent,
    pensionCards.FicChargeMobileHeaderComponent,
    pensionCards.FicItemComponent,
    pensionCards.FicMovementComponent,
    pensionCards.FicMovementItemComponent,
    pensionCards.FicMovementListComponent,
  ],
  imports: [CommonsModule, FicTotalsModule],
})
export class PensionCardsUnopenedModule {}

/** Movements as rows of a table, one by one or by the list. */
@NgModule({
  declarations: [
    rows.DerivativesTransactionsRowComponent,
    rows.DerivativesValuationRowComponent,
    rows.FixedMovementRowComponent,
    rows.ForeignexchangeRowComponent,
    rows.OperationsMovementRowComponent,
    rows.OperationsMovementsDesktopComponent,
    rows.PortfolioDesktopComponent,
    rows.PortfolioRowComponent,
    rows.VariableMovementRowComponent,
  ],
  imports: [CommonsModule],
})
export class RowsUnopenedModule {}
