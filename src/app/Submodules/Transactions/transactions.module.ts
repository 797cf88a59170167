/*
 * Gathers the transactions below one shell, whose outlet shows the chosen one. The guard sits on
 * the shell's route and so decides on entry for the children too; moving from one child to another
 * keeps the shell and by default doesn't ask it again. LoadingService is provided by the module,
 * which makes it available to the lazy modules below through their parent injector.
 */
import { Component, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { LoadingService } from '@shared/services/loading/loading.service';
import { openTransactions } from './transactions.guard';

/** The shell of the transactions. */
@Component({
  selector: 'app-transactions-section',
  standalone: false,
  template: `<router-outlet />`,
})
export class TransactionsSectionPage {}

/**
 * An empty path matches the beginning of any address. The full match limits the redirect to the
 * bare address of the section; the other children are then compared by their own path.
 */
const routes: Routes = [
  {
    path: '',
    component: TransactionsSectionPage,
    canActivate: [openTransactions],
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'page' },
      { path: 'page', loadChildren: () => import('./pages/hub/hub.module').then((m) => m.TransactionsPageModule) },
      {
        path: 'fic-retiros',
        // The import runs when the route is first matched, which keeps the code of each
        // transaction out of this module. The name taken from the result must be the exported
        // module class of that file.
        loadChildren: () => import('./pages/fic-retiros/fic-retiros.module').then((m) => m.TransactionsFicPageModule),
      },
      {
        path: 'fic-opening',
        loadChildren: () => import('./pages/fic-opening/fic-opening.module').then((m) => m.OpeningFicPageModule),
      },
      {
        path: 'fic-additions',
        loadChildren: () => import('./pages/fic-additions/fic-additions.module').then((m) => m.AdditionsPageModule),
      },
      {
        path: 'fic-cancel',
        loadChildren: () => import('./pages/fic-cancel/fic-cancel.module').then((m) => m.CancelPageModule),
      },
      {
        path: 'fic-transfers',
        loadChildren: () => import('./pages/fic-transfers/fic-transfers.module').then((m) => m.TransfersPageModule),
      },
      {
        path: 'fpv-aporte',
        loadChildren: () => import('./pages/fpv-aporte/fpv-aporte.module').then((m) => m.FpvPageModule),
      },
      {
        path: 'fpv-retiros',
        // The steps below this path are declared in that module, whose wildcard catches unknown
        // ones.
        loadChildren: () => import('./pages/fpv-retiros/fpv-retiros.module').then((m) => m.TransactionsFpvPageModule),
      },
      {
        path: 'fpv-recomposition',
        loadChildren: () =>
          import('./pages/fpv-recomposition/fpv-recomposition.module').then((m) => m.RecompositionPageModule),
      },
    ],
  },
];

/** The section in which money is moved. */
@NgModule({
  declarations: [TransactionsSectionPage],
  imports: [RouterModule.forChild(routes)],
  providers: [LoadingService],
})
export class TransactionsModule {}
