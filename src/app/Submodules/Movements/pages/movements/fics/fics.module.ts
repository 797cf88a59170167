import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { FicCardsModule } from '../../../components/fics/fund-cards.module';
import { FicsPage } from './fics.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: FicsPage },
  { path: '**', redirectTo: '' },
];

@NgModule({
  declarations: [FicsPage],
  imports: [CommonsModule, FicCardsModule, RouterModule.forChild(routes)],
})
export class FicsPageModule {}
