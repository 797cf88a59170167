import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { GatewayPaymentResult, paymentDate } from '@shared/services/transactions/payment';
import { constants } from '@shared/utils/config/constants';
import type { PaymentSteps } from './payment-steps';

const titles = {
  done: 'transactions.payment.APPROVED',
  pending: 'transactions.payment.PENDING',
  refused: 'transactions.payment.REJECTED',
  unknown: 'transactions.payment.UNKNOWN',
};

const DOUBT = {
  title: 'transactions.payment.UNKNOWN_TITLE',
  heading: titles.unknown,
  text: 'transactions.payment.UNKNOWN_TEXT',
};

/** The last step of a payment: what has become of it. */
@Component({
  selector: 'app-payment-result',
  standalone: false,
  templateUrl: './payment-result.page.html',
})
export class PaymentResultPage {
  protected readonly payment = inject(ActivatedRoute).snapshot.data['payment'] as PaymentSteps<object>;
  private readonly flow = inject(this.payment.flow);
  protected readonly result = signal(this.flow.getResultTransaction());
  /** The app was loaded afresh during the payment, and doesn't know yet what has become of it. */
  protected readonly isAsking = signal(!this.result());
  protected readonly title = computed(() => titles[this.result()?.state ?? 'unknown']);
  protected readonly doubt = DOUBT;
  private readonly known = computed(() => this.result()?.answer as GatewayPaymentResult | undefined);
  /** What the bank says about the payment. It counts also where the app knows no outcome. */
  protected readonly message = computed(() => this.known()?.responseTransaction.status?.message ?? '');
  /** The payment's details. Beside an outcome that nobody knows there may be none. */
  protected readonly answer = computed(() => {
    const known = this.known();
    return this.result()?.state === 'unknown' && known?.responseTransaction.amount == null ? undefined : known;
  });
  protected readonly date = computed(() => paymentDate(this.answer()?.responseTransaction ?? {}));
  protected readonly formats = constants.config.formats;
  protected readonly portfolio = constants.endpoints.consolidated;

  constructor() {
    if (this.isAsking()) void this.ask();
  }

  private async ask(): Promise<void> {
    this.result.set(await this.flow.resume());
    this.isAsking.set(false);
  }
}
