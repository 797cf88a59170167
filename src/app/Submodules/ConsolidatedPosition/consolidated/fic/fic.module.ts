import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { DonutChartComponent } from '../../components/fic/donut-chart/donut-chart.component';
import { FundComponent } from '../../components/fic/fund/fund.component';
import { RingModule } from '../../components/ring/ring.module';
import { FicComponent } from './fic.page';

@NgModule({
  declarations: [FicComponent, DonutChartComponent, FundComponent],
  imports: [CommonsModule, RingModule, RouterModule.forChild([{ path: '', component: FicComponent }])],
})
export class FicPageModule {}
