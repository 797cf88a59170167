import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { hasAccount, hasOrder, RecompositionData } from '@shared/services/transactions/recomposition-order';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { AccountPage } from './account/account.page';
import { ConfirmPage } from './confirm/confirm.page';
import { AlternativeFpvRecompAvailableComponent } from './detail/alternative-fpv-recomp-available.component';
import { AlternativeFpvRecompComponent } from './detail/alternative-fpv-recomp.component';
import { DetailPage } from './detail/detail.page';
import { ModalConditionsRecompComponent } from './detail/modal-conditions-recomp.component';
import { SummaryRecompComponent } from './detail/summary-recomp.component';
import { RecompositionPage } from './recomposition.page';
import { ResultPage } from './result/result.page';

const after = (isReady: (data: Readonly<Partial<RecompositionData>>) => boolean) => [
  openStep(RecompositionService, isReady, constants.endpoints.consolidated),
];

const routes: Routes = [
  {
    path: '',
    component: RecompositionPage,
    children: [
      { path: 'account', component: AccountPage },
      { path: 'detail', component: DetailPage, canActivate: after(hasAccount) },
      { path: 'confirm', component: ConfirmPage, canActivate: after(hasOrder) },
      { path: 'result', component: ResultPage },
      { path: '**', redirectTo: 'account' },
    ],
  },
];

/** The new distribution of a pension account over its portfolios. */
@NgModule({
  declarations: [
    AccountPage,
    AlternativeFpvRecompAvailableComponent,
    AlternativeFpvRecompComponent,
    ConfirmPage,
    DetailPage,
    ModalConditionsRecompComponent,
    RecompositionPage,
    ResultPage,
    SummaryRecompComponent,
  ],
  imports: [CommonsModule, TransfersModule, RouterModule.forChild(routes)],
})
export class RecompositionPageModule {}
