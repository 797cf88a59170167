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
import { ResultPage } from './result/result.page';

const open = (isReady: (data: Readonly<Partial<PensionWithdrawalData>>) => boolean) => [
  openStep(WithdrawfpvService, isReady, constants.endpoints.consolidated),
];

const routes: Routes = [
  { path: 'account', component: AccountFpvPage },
  { path: 'detail', component: DetailPage, canActivate: open(hasAccount) },
  { path: 'bank', component: BankPage, canActivate: open(hasAmounts) },
  { path: 'confirm', component: ConfirmPage, canActivate: open(hasClaim) },
  { path: 'result', component: ResultPage },
  { path: '**', redirectTo: 'account' },
];

/** The withdrawal from the pension fund. */
@NgModule({
  declarations: [
    AccountFpvPage,
    AlternativeFpvComponent,
    AlternativeFpvDetailComponent,
    BankPage,
    ConfirmPage,
    DetailPage,
    PopMechanismComponent,
    ResultPage,
  ],
  imports: [CommonsModule, TransfersModule, RouterModule.forChild(routes)],
})
export class TransactionsFpvPageModule {}
