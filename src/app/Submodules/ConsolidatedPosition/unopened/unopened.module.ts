import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { LegendModule } from '../components/legend/legend.module';
import { LiquidityOperationPageModule } from '../consolidated/liquidity-operation/liquidity-operation.module';
import { AlternativeComponent } from './alternative.component';
import { ChargesModalComponent, ChargesPageComponent } from './charges/charges.component';
import { FpvChartLegendComponent, LegendItemComponent } from './legend-items';
import { ReposComponent } from './repos.component';
import { DerivateFundWarrantyComponent, WarrantyTitlesComponent } from './warranty-titles.component';

/** What no page of this section opens. */
@NgModule({
  declarations: [
    AlternativeComponent,
    ChargesModalComponent,
    ChargesPageComponent,
    DerivateFundWarrantyComponent,
    FpvChartLegendComponent,
    LegendItemComponent,
    ReposComponent,
    WarrantyTitlesComponent,
  ],
  imports: [CommonsModule, LegendModule, LiquidityOperationPageModule],
})
export class PositionUnopenedModule {}
