import type { Deployment } from '@env/deployment.model';
import { environment } from '@env/environment';
import type { Outcome } from '@shared/utils/models/transactions/transactions-fic';
import { judge, Verdict } from '@shared/utils/models/transactions/verdict';

/** The bank's answer to an order that is paid at the payment gateway. Only "OK" says that there is something to pay. */
export interface GatewayPaymentOrder {
  codeStatus?: string;
  /** The gateway's page, on which the client pays. */
  processUrl: string;
  requestId: string | number;
  referenceCode: string;
}

/** Whether there is something to pay. Without a page that can be opened there isn't, whatever the bank says. */
export function judgePaymentOrder(order: Partial<GatewayPaymentOrder>): Verdict {
  const { codeStatus, processUrl } = order;
  if (codeStatus !== 'OK') return judge(order, codeStatus ? 'refused' : 'unknown');
  return /^https?:\/\/[^\s/]/i.test(processUrl ?? '') ? judge(order, 'done') : 'unknown';
}

/** What the bank knows about a payment. */
export interface PaymentVerification {
  status?: { status?: string; message?: string };
  amount?: number;
  paymentMethodName?: string;
  date?: string;
  /** The code by which banks follow a transfer. */
  internalReference?: string;
  ipAddress?: string;
}

/** A payment whose outcome was asked for. */
export interface GatewayPaymentResult {
  responseTransaction: PaymentVerification;
  referenceCode: string;
}

const states = new Map<string | undefined, Outcome['state']>([
  ['APPROVED', 'done'],
  ['PENDING', 'pending'],
  ['REJECTED', 'refused'],
  ['FAILED', 'refused'],
]);

/** How a payment ended. A status that the app doesn't know gives no verdict, and an answer that contradicts itself neither. */
export function paymentState(payment: PaymentVerification): Outcome['state'] {
  const state = states.get(payment.status?.status) ?? 'unknown';
  return state === 'done' ? judge(payment, state) : state;
}

/** When a payment was made. With a zone it is a moment, which the client reads by the clock of the own device. */
export function paymentDate({ date }: PaymentVerification): Date | string | undefined {
  return date && /T.*(Z|[+-]\d{2}:\d{2})$/.test(date) ? new Date(date) : date;
}

/**
 * Whether the gateway has sent the client back: such an address has the return host and three parts after it. Before
 * production it counts only in an app that runs under the phone's own host name.
 */
export function isPaymentReturn(
  url: string,
  { APPVIEW, PAYMENT_RETURN }: Pick<Deployment, 'APPVIEW' | 'PAYMENT_RETURN'> = environment,
): boolean {
  const isOurs = APPVIEW === 'prod' || location.hostname === 'localhost';
  return isOurs && url.split('/').at(-4) === PAYMENT_RETURN;
}
