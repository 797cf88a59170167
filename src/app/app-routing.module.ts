import { Injectable, NgModule } from '@angular/core';
import {
  DefaultUrlSerializer,
  PRIMARY_OUTLET,
  PreloadingStrategy,
  Route,
  RouterModule,
  Routes,
  UrlSegmentGroup,
  UrlSerializer,
  UrlTree,
} from '@angular/router';
import { AuthGuard } from '@shared/utils/auth/auth.guard';
import { constants } from '@shared/utils/config/constants';
import { tellOutcome, tellOutcomeFirst } from '@shared/utils/auth/outcome.guard';
import { catchError, Observable, of, switchMap, timer } from 'rxjs';
import { AuthModule } from './Submodules/Auth/auth.module';

const canActivate = [AuthGuard, tellOutcome];

export const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'auth' },
  // The first page's code comes with the app's own: alone, it would be many small files, found one after the other.
  { path: 'auth', canActivate: [tellOutcomeFirst], loadChildren: () => AuthModule },
  {
    path: 'consolidated',
    canActivate,
    loadChildren: () =>
      import('./Submodules/ConsolidatedPosition/consolidated-position.module').then(
        (m) => m.ConsolidatedPositionModule,
      ),
  },
  {
    path: 'movements',
    canActivate,
    loadChildren: () => import('./Submodules/Movements/movements.module').then((m) => m.MovementsModule),
  },
  {
    path: 'account',
    canActivate,
    loadChildren: () => import('./Submodules/Account/account.module').then((m) => m.AccountPageModule),
  },
  {
    path: 'documents',
    canActivate,
    loadChildren: () => import('./Submodules/Documents/documents.module').then((m) => m.DocumentsModule),
  },
  {
    path: 'transactions',
    canActivate,
    loadChildren: () => import('./Submodules/Transactions/transactions.module').then((m) => m.TransactionsModule),
  },
  { path: '**', redirectTo: 'consolidated' },
];

/** Loads every section ahead, once the first page stands. */
@Injectable({ providedIn: 'root' })
export class QuietPreloading implements PreloadingStrategy {
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return timer(1000).pipe(
      switchMap(load),
      catchError(() => of(null)),
    );
  }
}

/** Reads addresses. Those that can't be read, or name an outlet that the app doesn't have, lead where unknown ones do. */
export class Addresses extends DefaultUrlSerializer {
  override parse(url: string): UrlTree {
    try {
      const address = super.parse(url);
      if (this.isPlain(address.root)) return address;
    } catch {
      // The router itself would take it for the start, which ends a session.
    }
    return super.parse(constants.endpoints.consolidated);
  }

  private isPlain({ children }: UrlSegmentGroup): boolean {
    return Object.entries(children).every(([outlet, group]) => outlet === PRIMARY_OUTLET && this.isPlain(group));
  }
}

/** The app's sections: each is loaded on demand, and all of them after the first page. */
@NgModule({
  imports: [
    RouterModule.forRoot(routes, {
      preloadingStrategy: QuietPreloading,
      // A "back" that only closes a dialog leaves the browser's history as it was.
      canceledNavigationResolution: 'computed',
    }),
  ],
  providers: [{ provide: UrlSerializer, useClass: Addresses }],
  exports: [RouterModule],
})
export class AppRoutingModule {}
