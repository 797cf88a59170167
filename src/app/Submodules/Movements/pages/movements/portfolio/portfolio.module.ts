/*
 * Declares the portfolio page and shows it at the empty path, relative to the route that loads
 * this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { PortfolioPage } from './portfolio.page';

@NgModule({
  declarations: [PortfolioPage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: PortfolioPage }])],
})
export class PortfolioPageModule {}
