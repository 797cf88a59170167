import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { FicCardsModule } from '../../fics/fund-cards.module';
import {
  FicChargeComponent,
  FicChargeItemComponent,
  FicChargeListComponent,
  FicChargeMobileHeaderComponent,
  FicItemComponent,
  FicMovementComponent,
  FicMovementItemComponent,
  FicMovementListComponent,
} from './fund-cards';

/** The fund cards of the pension's movements. */
@NgModule({
  declarations: [
    FicChargeComponent,
    FicChargeItemComponent,
    FicChargeListComponent,
    FicChargeMobileHeaderComponent,
    FicItemComponent,
    FicMovementComponent,
    FicMovementItemComponent,
    FicMovementListComponent,
  ],
  imports: [CommonsModule, FicCardsModule],
})
export class FpvCardsModule {}
