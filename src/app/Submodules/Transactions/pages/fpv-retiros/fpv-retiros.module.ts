/*
 * Wires two flows of pages into one lazy module: the withdrawal itself and the registration of an
 * account to withdraw to. Guards on the inner steps ask the service of their own flow whether the
 * data entered so far suffice: detail, bank and confirm ask WithdrawfpvService, banking and
 * confirm-origin ask FpvRegistrationService. The entry pages account and holder and the result
 * pages have no guard here. Both flows share one list of paths, and an unknown path leads to
 * account.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import {
  hasAccount,
  hasAmounts,
  hasClaim,
  PensionWithdrawalData,
} from '@shared/services/transactions/pension-withdrawal-order';
import { hasAccount as hasRegistration, hasHolder } from '@shared/services/transactions/registration-order';
import { FpvRegistrationService } from '@shared/services/transactions/registration.service';
import { WithdrawfpvService } from '@shared/services/transactions/withdrawfpv.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { AccountFpvPage } from './account/account.page';
import { BankPage } from './bank/bank.page';
import { AlternativeFpvDetailComponent } from './confirm/alternative-fpv-detail.component';
import { ConfirmPage } from './confirm/confirm.page';
import { AlternativeFpvComponent } from './detail/alternative-fpv.component';
import { DetailPage } from './detail/detail.page';
import { PopMechanismComponent } from './detail/pop-mechanism.component';
import { BankingPage, ConfirmOriginPage, HolderPage, ResultOriginPage } from './registration.pages';
import { WithdrawalsResultListPage } from './result/result-list.page';
import { ResultPage } from './result/result.page';

/**
 * Ties a guard to the withdrawal's data, so that a route names only the check it needs. The check
 * receives partial data and has to cope with fields not yet entered. Registration routes call
 * openStep directly, because their data are in another service and they pass no third argument.
 */
const open = (isReady: (data: Readonly<Partial<PensionWithdrawalData>>) => boolean) => [
  openStep(WithdrawfpvService, isReady, constants.endpoints.consolidated),
];

/**
 * The router takes the first route that matches, so the wildcard must stay last: a route placed
 * below it could not be reached.
 */
const routes: Routes = [
  { path: 'account', component: AccountFpvPage },
  { path: 'detail', component: DetailPage, canActivate: open(hasAccount) },
  { path: 'bank', component: BankPage, canActivate: open(hasAmounts) },
  { path: 'confirm', component: ConfirmPage, canActivate: open(hasClaim) },
  { path: 'result', component: ResultPage },
  { path: 'result-list', component: WithdrawalsResultListPage },
  { path: 'holder', component: HolderPage },
  { path: 'banking', component: BankingPage, canActivate: [openStep(FpvRegistrationService, hasHolder)] },
  {
    path: 'confirm-origin',
    component: ConfirmOriginPage,
    canActivate: [openStep(FpvRegistrationService, hasRegistration)],
  },
  { path: 'result-origin', component: ResultOriginPage },
  { path: '**', redirectTo: 'account' },
];

/** The withdrawal from the pension fund. */
@NgModule({
  declarations: [
    AccountFpvPage,
    AlternativeFpvComponent,
    AlternativeFpvDetailComponent,
    BankPage,
    BankingPage,
    ConfirmOriginPage,
    ConfirmPage,
    DetailPage,
    HolderPage,
    PopMechanismComponent,
    ResultOriginPage,
    ResultPage,
    WithdrawalsResultListPage,
  ],
  imports: [CommonsModule, TransfersModule, RouterModule.forChild(routes)],
})
export class TransactionsFpvPageModule {}
