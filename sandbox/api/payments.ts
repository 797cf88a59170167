/*
 * Orders payments at the gateway and reports how they stand. orderPayment is the common last step
 * for routes that take money in; it answers with the address of the payment page. Later questions
 * read the same payment back from the gateway, by client and purpose or by its number.
 */
import { pesos } from '../books/amounts.ts';
import { CLOSING_TIME } from '../books/market.ts';
import { demand, refusal, type Answer, type Call, type Route } from '../contract.ts';
import { messageOf, type Gateway, type Payment } from '../gateway.ts';
import { lists } from './catalogues.ts';

/**
 * The client is left out because orderPayment takes it from the call, so no route can order in
 * another name.
 */
type Order = Omit<Parameters<Gateway['order']>[0], 'client'>;

/** Sends the client to the payment page, or says why not. */
export function orderPayment({ bank, username, host, body }: Call, order: Order): Answer {
  const origins = lists['DigitalOrigenCuentaAporte'] as { id: string }[];
  const origin = body.accountContributionOrigin;
  // Checked before the order, so that a wrong origin leaves no payment behind.
  demand(
    origins.some(({ id }) => id === origin),
    `${origin} is no origin of a payment`,
  );
  const payment = bank.gateway.order({ ...order, client: username });
  // The gateway gives its reason as text when it takes no order. That is an ordinary answer with
  // an error status, not a refusal.
  if (typeof payment === 'string') return { body: { codeStatus: 'ERROR', message: payment } };
  const { number, reference } = payment;
  return {
    body: {
      codeStatus: 'OK',
      processUrl: `http://${host}/gateway/pay?requestId=${number}`,
      requestId: number,
      referenceCode: reference,
    },
  };
}

const pending = (path: string, into: Payment['into']): Route => ({
  method: 'GET',
  prefix: 'portal',
  path: `${path}/pending-transactions`,
  answer: ({ bank, username }) => {
    // With nothing pending the reference is empty, and the closing time is sent all the same.
    const payment = bank.gateway.pending(username, into);
    return {
      body: { transactionPending: !!payment, reference: payment?.reference ?? '', closingTime: CLOSING_TIME },
    };
  },
});

/**
 * The Swedish format writes year, month and day before a 24-hour time, so only the space has to
 * become a T. Bogotá keeps no summer time, which is why the offset added later can be fixed.
 */
const inBogota = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'America/Bogota',
  dateStyle: 'short',
  timeStyle: 'medium',
});

export const payments: Route[] = [
  pending('/api-transactions-commissioner', 'funds'),
  pending('/api-transactions-fpv', 'pensions'),
  {
    method: 'GET',
    prefix: 'portal',
    path: '/api-transactions-fpv/verify-by-id',
    query: { requestId: 'text' },
    answer: ({ bank, username, query }) => {
      const payment = bank.gateway.find(Number(query.requestId));
      // No payment and somebody else's payment end in the same refusal.
      if (payment?.client !== username) return refusal('QOR00001');
      return {
        body: {
          status: { status: payment.status, message: messageOf(payment) },
          amount: pesos(payment.amount),
          paymentMethodName: 'Débito bancario PSE',
          date: `${inBogota.format(payment.ordered).replace(' ', 'T')}-05:00`,
          internalReference: String(1_400_000_000 + payment.number),
          ipAddress: '203.0.113.24',
        },
      };
    },
  },
];
