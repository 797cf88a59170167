import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { CurrenciesPage } from './currencies.page';

@NgModule({
  declarations: [CurrenciesPage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: CurrenciesPage }])],
})
export class CurrenciesPageModule {}
