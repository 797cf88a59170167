import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { FicTotalsComponent } from './totals.component';

/** What a charge came to in a period. */
@NgModule({ declarations: [FicTotalsComponent], imports: [CommonsModule], exports: [FicTotalsComponent] })
export class FicTotalsModule {}
