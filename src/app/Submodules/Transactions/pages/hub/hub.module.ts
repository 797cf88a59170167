/*
 * Puts TransactionsPage on the empty path, so that it opens at the address under which the module
 * is loaded.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { TransactionsQORComponent } from './cards-transactions/cards-transactions.component';
import { TransactionsPage } from './transactions.page';

/**
 * Both components are declared together, which lets the page's template use
 * app-cards-transactions.
 */
@NgModule({
  declarations: [TransactionsPage, TransactionsQORComponent],
  imports: [TransfersModule, RouterModule.forChild([{ path: '', component: TransactionsPage }])],
})
export class TransactionsPageModule {}
