import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { FpvChartLegendComponent, LegendItemAlternativeComponent, LegendItemComponent } from './legend-items';
import { LegendRowComponent } from './legend-row.component';

const items = [FpvChartLegendComponent, LegendItemAlternativeComponent, LegendItemComponent];

/** The legends of the rings. */
@NgModule({
  declarations: [...items, LegendRowComponent],
  imports: [CommonsModule],
  exports: items,
})
export class LegendModule {}
