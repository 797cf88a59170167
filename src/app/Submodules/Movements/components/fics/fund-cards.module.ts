import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import {
  FicChargeComponent,
  FicChargeMobileHeaderComponent,
  FicItemComponent,
  FicMovementComponent,
  FicMovementItemComponent,
  FicMovementListComponent,
  FicsChargeItemComponent,
  FicsChargeListComponent,
} from './fund-cards';
import { FicTotalsComponent } from './totals.component';

/** The cards of the collective funds. */
@NgModule({
  declarations: [
    FicChargeComponent,
    FicChargeMobileHeaderComponent,
    FicItemComponent,
    FicMovementComponent,
    FicMovementItemComponent,
    FicMovementListComponent,
    FicsChargeItemComponent,
    FicsChargeListComponent,
    FicTotalsComponent,
  ],
  imports: [CommonsModule],
  exports: [FicTotalsComponent],
})
export class FicCardsModule {}
