import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import {
  DerivativesTransactionsRowComponent,
  DerivativesValuationRowComponent,
  FixedMovementRowComponent,
  ForeignexchangeRowComponent,
  OperationsMovementRowComponent,
  OperationsMovementsDesktopComponent,
  PortfolioDesktopComponent,
  PortfolioRowComponent,
  VariableMovementRowComponent,
} from './rows';

const rows = [
  DerivativesTransactionsRowComponent,
  DerivativesValuationRowComponent,
  FixedMovementRowComponent,
  ForeignexchangeRowComponent,
  OperationsMovementRowComponent,
  OperationsMovementsDesktopComponent,
  PortfolioDesktopComponent,
  PortfolioRowComponent,
  VariableMovementRowComponent,
];

/** Movements as rows of a table, one by one or by the list. */
@NgModule({ declarations: rows, imports: [CommonsModule], exports: rows })
export class MovementRowsModule {}
