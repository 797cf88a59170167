import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { LegendItemAlternativeComponent } from './legend-item-alternative.component';
import { LegendRowComponent } from './legend-row.component';

const items = [LegendItemAlternativeComponent, LegendRowComponent];

/** The legends of the rings. */
@NgModule({ declarations: items, imports: [CommonsModule], exports: items })
export class LegendModule {}
