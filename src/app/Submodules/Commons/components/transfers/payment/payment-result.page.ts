import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { GatewayPaymentResult, paymentDate } from '@shared/services/transactions/payment';
import { constants } from '@shared/utils/config/constants';
import type { PaymentSteps } from './payment-steps';

const titles = {
  done: 'transactions.payment.APPROVED',
  pending: 'transactions.payment.PENDING',
  refused: 'transactions.payment.REJECTED',
  unknown: 'transactions.result.UNKNOWN',
};

/** The last step of a payment: what has become of it. */
@Component({
  selector: 'app-payment-result',
  standalone: false,
  templateUrl: './payment-result.page.html',
})
export class PaymentResultPage {
  protected readonly payment = inject(ActivatedRoute).snapshot.data['payment'] as PaymentSteps<object>;
  protected readonly result = inject(this.payment.flow).getResultTransaction();
  protected readonly title = titles[this.result?.state ?? 'unknown'];
  private readonly known = this.result?.answer as GatewayPaymentResult | undefined;
  /** What the bank says about the payment. It counts also where the app knows no outcome. */
  protected readonly message = this.known?.responseTransaction.status?.message ?? '';
  /** The payment's details. Beside an outcome that nobody knows there may be none. */
  protected readonly answer =
    this.result?.state === 'unknown' && this.known?.responseTransaction.amount == null ? undefined : this.known;
  protected readonly date = this.answer && paymentDate(this.answer.responseTransaction);
  protected readonly formats = constants.config.formats;
  protected readonly portfolio = constants.endpoints.consolidated;
}
