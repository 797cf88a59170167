/*
 * Routes the empty path to the pension page and declares it with the component for movements in
 * process, which is not exported and so serves this module only.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { MovementInProcessComponent } from '../../../components/fpv/movement-in-process/movement-in-process.component';
import { FpvPage } from './fpv.page';

@NgModule({
  declarations: [FpvPage, MovementInProcessComponent],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: FpvPage }])],
})
export class FpvPageModule {}
