/*
 * Sets up the voluntary pension section: the products at its root, the account page under
 * 'alternative' and the portfolio page under 'details'. The components that make up the root page
 * are declared here, while the two inner pages bring modules of their own.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { FpvAlternativeComponent } from '../../components/fpv/fpv-alternatives/fpv-alternative.component';
import { FpvAlternativesComponent } from '../../components/fpv/fpv-alternatives/fpv-alternatives.component';
import { FpvConsolidatedComponent } from '../../components/fpv/fpv-consolidated/fpv-consolidated.component';
import { ProductsPage } from '../../components/fpv/products/products.component';
import { TaxPositionModule } from '../../components/fpv/tax-position/tax-position.module';
import { RingModule } from '../../components/ring/ring.module';
import { VoluntaryFundsPage } from './voluntary-funds.page';

/**
 * The router takes the first match, so the wildcard must stand last or it would swallow the routes
 * below it. An unknown path such as 'foo' ends up at the root page.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', component: VoluntaryFundsPage },
  {
    path: 'details',
    // The import runs when the route is first visited, which keeps the page's code out of this
    // module's bundle.
    loadChildren: () =>
      import('../voluntary-alternatives-details/voluntary-alternatives-details.module').then(
        (m) => m.VoluntaryAlternativesDetailsPageModule,
      ),
  },
  {
    path: 'alternative',
    loadChildren: () =>
      import('../voluntary-alternatives/voluntary-alternatives.module').then((m) => m.VoluntaryAlternativesPageModule),
  },
  { path: '**', redirectTo: '' },
];

@NgModule({
  declarations: [
    VoluntaryFundsPage,
    ProductsPage,
    FpvConsolidatedComponent,
    FpvAlternativesComponent,
    FpvAlternativeComponent,
  ],
  imports: [CommonsModule, RingModule, TaxPositionModule, RouterModule.forChild(routes)],
})
export class VoluntaryFundsPageModule {}
