import { NgModule } from '@angular/core';
import { TransfersModule } from '../transfers.module';
import { PaymentConfirmPage } from './payment-confirm.page';
import { PaymentResultPage } from './payment-result.page';

/** For the flows that end with a payment: `paymentSteps` gives their last two steps. */
@NgModule({
  declarations: [PaymentConfirmPage, PaymentResultPage],
  imports: [TransfersModule],
  exports: [TransfersModule],
})
export class PaymentModule {}
