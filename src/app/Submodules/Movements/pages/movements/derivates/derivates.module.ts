import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { DerivatesPage } from './derivates.page';

@NgModule({
  declarations: [DerivatesPage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: DerivatesPage }])],
})
export class DerivatesPageModule {}
