import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { TransfersModule } from '@commons/components/transfers/transfers.module';
import { hasSource, hasTarget, isFeasible, TransferData } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { ConfirmPage } from './confirm/confirm.page';
import { FundWithComponent } from './fund-with.component';
import { FactiblePage } from './result/factible.page';
import { ResultPage } from './result/result.page';
import { SourceChargeWithComponent } from './source-fund-origen/source-charge-with.component';
import { SourceChargesComponent } from './source-fund-origen/source-charges.component';
import { SourceFundOrigenPage } from './source-fund-origen/source-fund-origen.page';
import { SourceFundPage } from './source-fund/source-fund.page';
import { ModalFundsChargeComponent } from './target-fund/modal-funds-charge.component';
import { TargetFundPage } from './target-fund/target-fund.page';
import { SummaryTransfersComponent } from './summary-transfers.component';
import { TransfersPage } from './transfers.page';

const after = (isReady: (data: Readonly<Partial<TransferData>>) => boolean) => [
  openStep(TransfersService, isReady, constants.endpoints.consolidated),
];

const routes: Routes = [
  {
    path: '',
    component: TransfersPage,
    children: [
      { path: 'target-fund', component: TargetFundPage },
      { path: 'source-fund', component: SourceFundPage, canActivate: after(hasTarget) },
      { path: 'source-fund-origen', component: SourceFundOrigenPage, canActivate: after(hasSource) },
      { path: 'confirm', component: ConfirmPage, canActivate: after(isFeasible) },
      { path: 'factible', component: FactiblePage },
      { path: 'result', component: ResultPage },
      { path: '**', redirectTo: 'target-fund' },
    ],
  },
];

/** Money from one fund into another. */
@NgModule({
  declarations: [
    ConfirmPage,
    FactiblePage,
    FundWithComponent,
    ModalFundsChargeComponent,
    ResultPage,
    SourceChargeWithComponent,
    SourceChargesComponent,
    SourceFundOrigenPage,
    SourceFundPage,
    SummaryTransfersComponent,
    TargetFundPage,
    TransfersPage,
  ],
  imports: [CommonsModule, TransfersModule, RouterModule.forChild(routes)],
  exports: [FundWithComponent, SourceChargesComponent],
})
export class TransfersPageModule {}
