import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import {
  DerivateFundPositionComponent,
  DetailedPositionComponent,
} from '../../components/derivates/detailed-position.component';
import { DerivatePage } from './derivate.page';

@NgModule({
  declarations: [DerivatePage, DerivateFundPositionComponent, DetailedPositionComponent],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: DerivatePage }])],
})
export class DerivatePageModule {}
