/*
 * Declares the variable income page and serves it at the empty path below the route that loads
 * this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { VariablePage } from './variable.page';

@NgModule({
  declarations: [VariablePage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: VariablePage }])],
})
export class VariablePageModule {}
