/*
 * Declares the operations page and makes it the default child route, using the router services
 * already provided at the root.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { OperationsPage } from './operations.page';

@NgModule({
  declarations: [OperationsPage],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: OperationsPage }])],
})
export class OperationsPageModule {}
