import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import {
  DetailedPositionComponent,
  FundPositionComponent,
} from '../../components/fixed-income/detailed-position.component';
import {
  FundWarrantyComponent,
  WarrantyTitlesComponent,
} from '../../components/fixed-income/warranty-titles.component';
import { FixedIncomePage } from './fixed-income.page';

@NgModule({
  declarations: [
    FixedIncomePage,
    DetailedPositionComponent,
    FundPositionComponent,
    FundWarrantyComponent,
    WarrantyTitlesComponent,
  ],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: FixedIncomePage }])],
})
export class FixedIncomePageModule {}
