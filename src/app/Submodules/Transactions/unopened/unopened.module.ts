import { NgModule } from '@angular/core';
import { PaymentModule } from '@commons/components/transfers/payment/payment.module';
import { TransfersPageModule } from '../pages/fic-transfers/fic-transfers.module';
import { FpvCertificationComponent } from './certification/fpv-certification.component';
import { FvpCertificationStepComponent } from './certification/fvp-certification-step.component';
import { FpvComponent } from './fpv.component';
import { SourceFundWithComponent } from './source-fund-with.component';

/** What no page of this section opens. */
@NgModule({
  declarations: [FpvCertificationComponent, FpvComponent, FvpCertificationStepComponent, SourceFundWithComponent],
  imports: [PaymentModule, TransfersPageModule],
})
export class TransactionsUnopenedModule {}
