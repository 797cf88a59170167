import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import {
  DetailedPositionComponent,
  FundPositionComponent,
} from '../../components/variable-income/detailed-position.component';
import {
  FundWarrantyComponent,
  WarrantyTitlesComponent,
} from '../../components/variable-income/warranty-titles.component';
import { VariableIncomePage } from './variable-income.page';

@NgModule({
  declarations: [
    VariableIncomePage,
    DetailedPositionComponent,
    FundPositionComponent,
    FundWarrantyComponent,
    WarrantyTitlesComponent,
  ],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: VariableIncomePage }])],
})
export class VariableIncomePageModule {}
