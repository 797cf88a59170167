/*
 * Brings together two flows under one set of paths: the withdrawal itself and the registration of
 * a bank account. Each keeps its data in its own service, and the guards test the service of the
 * flow they belong to. Both order files export a hasAccount, so the one for registrations is
 * imported as hasRegistration; mixing them up would test the wrong data.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { hasAccount, hasAmount } from '@shared/services/transactions/withdrawal-order';
import { hasAccount as hasRegistration, hasHolder } from '@shared/services/transactions/registration-order';
import { FicRegistrationService } from '@shared/services/transactions/registration.service';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { TransactionFicRetirosPage } from './bank/bank.page';
import { TransactionFicConfirmRetirosPage } from './confirm/confirm.page';
import { ChargeWithComponent } from './funds/charge-with.component';
import { TransactionFicFundsPage } from './funds/funds.page';
import { ModalWithdrawalsDataComponent } from './funds/modal-withdrawals-data.component';
import {
  WidthdrawalsResultInscriptionPage,
  WithdrawalsAddAccountHolderPage,
  WithdrawalsBankingInstitutionPage,
  WithdrawalsConfirmOriginPage,
} from './registration.pages';
import { WithdrawalsResultListPage } from './result/result-list.page';
import { TransactionFicConfirmPage } from './result/result.page';

/**
 * A guarded step needs what the step before it has stored: an amount for bank, an account for
 * confirm, a holder for banking-institution and a registration for confirm-origin. The first steps
 * and the result pages open without a guard. The older names only redirect, so the guard of the
 * target path still runs. Paths are matched letter by letter, 'succes' included, and the wildcard
 * must stay last because the first match wins.
 */
const routes: Routes = [
  { path: 'funds', component: TransactionFicFundsPage },
  { path: 'bank', component: TransactionFicRetirosPage, canActivate: [openStep(WithdrawalsService, hasAmount)] },
  {
    path: 'confirm',
    component: TransactionFicConfirmRetirosPage,
    canActivate: [openStep(WithdrawalsService, hasAccount)],
  },
  { path: 'succes', component: TransactionFicConfirmPage },
  { path: 'result-list', component: WithdrawalsResultListPage },
  { path: 'holder', component: WithdrawalsAddAccountHolderPage },
  {
    path: 'banking-institution',
    component: WithdrawalsBankingInstitutionPage,
    canActivate: [openStep(FicRegistrationService, hasHolder)],
  },
  {
    path: 'confirm-origin',
    component: WithdrawalsConfirmOriginPage,
    canActivate: [openStep(FicRegistrationService, hasRegistration)],
  },
  { path: 'result-origin', component: WidthdrawalsResultInscriptionPage },
  // The older names of the registration's steps.
  { path: 'transaction-account-holder', redirectTo: 'holder' },
  { path: 'transaction-banking-institution', redirectTo: 'banking-institution' },
  { path: 'transaction-confirm-origin', redirectTo: 'confirm-origin' },
  { path: 'transaction-result-origin', redirectTo: 'result-origin' },
  { path: '**', redirectTo: 'funds' },
];

/** The withdrawal from a fund. */
@NgModule({
  declarations: [
    ChargeWithComponent,
    ModalWithdrawalsDataComponent,
    TransactionFicConfirmPage,
    TransactionFicConfirmRetirosPage,
    TransactionFicFundsPage,
    TransactionFicRetirosPage,
    WidthdrawalsResultInscriptionPage,
    WithdrawalsAddAccountHolderPage,
    WithdrawalsBankingInstitutionPage,
    WithdrawalsConfirmOriginPage,
    WithdrawalsResultListPage,
  ],
  imports: [TransfersModule, RouterModule.forChild(routes)],
})
export class TransactionsFicPageModule {}
