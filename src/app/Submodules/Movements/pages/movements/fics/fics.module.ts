import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { FicTotalsModule } from '../../../components/fics/totals.module';
import { FicsPage } from './fics.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: FicsPage },
  { path: '**', redirectTo: '' },
];

@NgModule({
  declarations: [FicsPage],
  imports: [CommonsModule, FicTotalsModule, RouterModule.forChild(routes)],
})
export class FicsPageModule {}
