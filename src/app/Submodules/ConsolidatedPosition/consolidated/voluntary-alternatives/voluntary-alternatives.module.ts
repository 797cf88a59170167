/*
 * Declares the account page together with a donut chart and a summary list, and mounts the page at
 * the empty path. Neither component is exported, so templates of other modules can't use them,
 * whereas the tax part comes from a module that the portfolio page imports too.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { AlternativeDonutChartComponent } from '../../components/fpv/alternative/alternative-donut-chart.component';
import { ListSummaryAlternativeComponent } from '../../components/fpv/alternative/list-summary-alternative.component';
import { TaxPositionModule } from '../../components/fpv/tax-position/tax-position.module';
import { LegendModule } from '../../components/legend/legend.module';
import { RingModule } from '../../components/ring/ring.module';
import { VoluntaryAlternativesPage } from './voluntary-alternatives.page';

@NgModule({
  declarations: [VoluntaryAlternativesPage, AlternativeDonutChartComponent, ListSummaryAlternativeComponent],
  imports: [
    CommonsModule,
    LegendModule,
    RingModule,
    TaxPositionModule,
    RouterModule.forChild([{ path: '', component: VoluntaryAlternativesPage }]),
  ],
})
export class VoluntaryAlternativesPageModule {}
