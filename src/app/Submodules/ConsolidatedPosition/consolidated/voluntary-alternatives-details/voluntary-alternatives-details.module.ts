/*
 * Declares the portfolio page and mounts it at the empty path of this lazily loaded module, so its
 * address comes wholly from the route that loads it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { TaxPositionModule } from '../../components/fpv/tax-position/tax-position.module';
import { VoluntaryAlternativesDetailsPage } from './voluntary-alternatives-details.page';

@NgModule({
  declarations: [VoluntaryAlternativesDetailsPage],
  imports: [
    CommonsModule,
    TaxPositionModule,
    RouterModule.forChild([{ path: '', component: VoluntaryAlternativesDetailsPage }]),
  ],
})
export class VoluntaryAlternativesDetailsPageModule {}
