import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { FoldComponent } from './fold.component';
import { TaxPositionComponent } from './tax-position.component';

/** What the pages of a pension account and of a portfolio have in common. */
@NgModule({
  declarations: [FoldComponent, TaxPositionComponent],
  imports: [BasicsModule],
  exports: [FoldComponent, TaxPositionComponent],
})
export class TaxPositionModule {}
