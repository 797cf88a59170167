/*
 * Declares the fixed page and routes the empty path to it, so the parent route decides its
 * address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { FixedPage } from './fixed.page';

@NgModule({
  declarations: [FixedPage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: FixedPage }])],
})
export class FixedPageModule {}
