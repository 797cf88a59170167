import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Account, Bank } from './bank.ts';
import { pesos } from './books/amounts.ts';
import type { Operation } from './books/ledger.ts';
import { PAYMENT_MAXIMUM } from './books/market.ts';

/** What has become of a payment, and what the bank says about it. */
const messages = {
  PENDING: 'La transacción está pendiente de confirmación por parte de su banco.',
  APPROVED: 'La transacción fue aprobada por su banco.',
  REJECTED: 'La transacción fue rechazada por su banco.',
  FAILED: 'El tiempo para realizar el pago terminó.',
};

type Status = keyof typeof messages;

/** How long a client can take to pay, in milliseconds. */
const PATIENCE = 15 * 60_000;

interface PaymentOrder {
  client: string;
  /** The client's payments into funds and into the pension fund don't wait for each other. */
  into: 'funds' | 'pensions';
  account: Account;
  /** Cents. */
  amount: number;
  /** What the payment does once the client has paid, or why the bank doesn't take it. */
  operation(): Operation | string;
}

export interface Payment extends PaymentOrder {
  number: number;
  reference: string;
  ordered: Date;
  status: Status;
}

/** Payments that clients make on the payment page: the bank's books move only when one is approved there. */
export class Gateway {
  private readonly bank: Bank;
  private readonly payments: Payment[] = [];

  constructor(bank: Bank) {
    this.bank = bank;
  }

  /** Takes an order, or says why not. */
  order(order: PaymentOrder): Payment | string {
    if (order.account.statusCustomer !== 'ACTIVO') return 'Transacciones deshabilitadas';
    if (this.pending(order.client, order.into)) return 'Tiene un pago pendiente';
    if (order.amount > PAYMENT_MAXIMUM) return 'Supera el valor máximo de un pago';
    const operation = order.operation();
    if (typeof operation === 'string') return operation;
    const number = 700_001 + this.payments.length;
    const payment: Payment = {
      ...order,
      number,
      reference: `QF${number}`,
      ordered: this.bank.now,
      status: 'PENDING',
    };
    this.payments.push(payment);
    return payment;
  }

  find(number: number): Payment | undefined {
    const payment = this.payments.find((known) => known.number === number);
    const isLate = payment && this.bank.now.getTime() - payment.ordered.getTime() > PATIENCE;
    if (isLate && payment.status === 'PENDING') payment.status = 'FAILED';
    return payment;
  }

  /** The client's payment that has no outcome yet. */
  pending(client: string, into: Payment['into']): Payment | undefined {
    return this.payments
      .map(({ number }) => this.find(number)!)
      .find((payment) => payment.client === client && payment.into === into && payment.status === 'PENDING');
  }

  /** What the client does on the payment page. A payment has one outcome; one left pending can still get it. */
  settle(number: number, outcome: string): void {
    const payment = this.find(number);
    if (payment?.status !== 'PENDING') return;
    if (outcome === 'REJECTED') payment.status = 'REJECTED';
    if (outcome !== 'APPROVED') return;
    const operation = payment.operation();
    payment.status = typeof operation === 'string' ? 'REJECTED' : 'APPROVED';
    if (typeof operation !== 'string') this.bank.carryOut(payment.account, operation);
  }
}

export const messageOf = ({ status }: Payment): string => messages[status];

const page = (title: string, content: string) => `<!doctype html><html lang="es"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body { font: 1.1rem/1.5 system-ui; max-width: 30rem; margin: 2rem auto; padding: 0 1rem } button { font: inherit; display: block; width: 100%; margin: .75rem 0; padding: .6rem }</style>
<main><h1>${title}</h1>${content}<button type="button" id="close" onclick="window.close()">Cerrar la ventana</button></main>`;

/** The client decides here; every answer leads to the address by which the app knows that the client is back. */
const paymentPage = ({ reference, amount }: Payment) =>
  page(
    'Pago de prueba',
    `<p>Referencia ${reference}: $${pesos(amount).toLocaleString('en-US', { minimumFractionDigits: 2 })}</p>
<form method="post"><button name="outcome" value="APPROVED" id="approve">Aprobar el pago</button>
<button name="outcome" value="PENDING" id="pending">Dejarlo pendiente</button>
<button name="outcome" value="REJECTED" id="reject">Rechazarlo</button></form>`,
  );

/** Serves "/gateway/pay?requestId=…" and "/gateway/return/…". */
export async function servePayment(gateway: Gateway, request: IncomingMessage, response: ServerResponse) {
  const { pathname, searchParams } = new URL(request.url!, 'http://sandbox');
  const payment = gateway.find(Number(searchParams.get('requestId')));
  const show = (status: number, html: string) =>
    response.writeHead(status, { 'Content-Type': 'text/html', 'Cache-Control': 'no-store' }).end(html);
  if (pathname.startsWith('/gateway/return/')) {
    show(200, page('Pago terminado', '<p>Ya puede volver a la aplicación.</p>'));
  } else if (!payment) {
    show(404, page('Pago desconocido', ''));
  } else if (request.method === 'POST') {
    let text = '';
    for await (const chunk of request) text += String(chunk);
    gateway.settle(payment.number, new URLSearchParams(text).get('outcome') ?? '');
    response.writeHead(303, { Location: `/gateway/return/${payment.number}` }).end();
  } else {
    show(200, paymentPage(payment));
  }
}
