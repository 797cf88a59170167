import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { PendingPage } from '@commons/components/pending/pending.page';
import { LoadingService } from '@shared/services/loading/loading.service';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'page' },
  { path: 'page', component: PendingPage, data: { title: 'menu.tabs.TRANSACTIONS' } },
];

/** The section in which money is moved. */
@NgModule({ imports: [CommonsModule, RouterModule.forChild(routes)], providers: [LoadingService] })
export class TransactionsModule {}
