import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { PendingPage } from '@commons/components/pending/pending.page';
import { LoadingService } from '@shared/services/loading/loading.service';

const routes: Routes = [{ path: '', component: PendingPage, data: { title: 'menu.tabs.ACCOUNT' } }];

/** The section of the client's own data. */
@NgModule({ imports: [CommonsModule, RouterModule.forChild(routes)], providers: [LoadingService] })
export class AccountPageModule {}
