import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { PendingPage } from '@commons/components/pending/pending.page';
import { LoadingService } from '@shared/services/loading/loading.service';

/** The shell of the movements pages. */
@Component({
  selector: 'app-movements',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<router-outlet />`,
})
export class MovementsPage {}

const pending = (path: string, title: string) => ({
  path,
  component: PendingPage,
  data: { title: `Movimientos | ${title}` },
});

const routes: Routes = [
  {
    path: '',
    component: MovementsPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'fic' },
      pending('fic', 'Fondos de inversión colectiva'),
      pending('fixed', 'Renta fija'),
      pending('variable', 'Renta variable'),
      pending('operations', 'Operaciones de liquidez'),
      pending('portfolio', 'Cartera'),
      pending('derivates', 'Derivados'),
      pending('currencies', 'Divisas'),
      pending('FPV', 'Pensiones'),
    ],
  },
];

/** The section of what has moved. */
@NgModule({
  declarations: [MovementsPage],
  imports: [CommonsModule, RouterModule.forChild(routes)],
  providers: [LoadingService],
})
export class MovementsModule {}
