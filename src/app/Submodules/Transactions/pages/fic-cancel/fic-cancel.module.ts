/*
 * Declares the pages and the sheet of the cancellation and maps its steps to paths. All steps
 * share the data in CancelService, and the guards on the later steps test that data before a page
 * opens.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { hasCharge, hasDestination } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { CancelBankPage } from './bank/cancel-bank.page';
import { CancelConfirmPage } from './confirm/cancel-confirm.page';
import { CancelFundPage } from './funds/cancel-fund.page';
import { ModalCancelDataComponent } from './funds/modal-cancel-data.component';
import { CancelResultPage } from './result/cancel-result.page';

const { consolidated } = constants.endpoints;

/**
 * The bank step needs a charge and the confirmation a destination; their pages read that data with
 * no check of their own. Funds and result open without a guard, so the result page has to cope
 * with an absent outcome. The router takes the first match, so the wildcard must stay last.
 */
const routes: Routes = [
  { path: 'funds', component: CancelFundPage },
  { path: 'bank', component: CancelBankPage, canActivate: [openStep(CancelService, hasCharge, consolidated)] },
  {
    path: 'confirm',
    component: CancelConfirmPage,
    canActivate: [openStep(CancelService, hasDestination, consolidated)],
  },
  { path: 'result', component: CancelResultPage },
  { path: '**', redirectTo: 'funds' },
];

/** The cancellation of a charge. */
@NgModule({
  declarations: [CancelBankPage, CancelConfirmPage, CancelFundPage, CancelResultPage, ModalCancelDataComponent],
  imports: [TransfersModule, RouterModule.forChild(routes)],
})
export class CancelPageModule {}
