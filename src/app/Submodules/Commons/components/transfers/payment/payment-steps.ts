import type { Type } from '@angular/core';
import type { Routes } from '@angular/router';
import type { PaymentFlow } from '@shared/utils/models/transactions/payment-flow';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import type { Digits } from '@shared/utils/pipes/figures.pipe';
import { PaymentConfirmPage } from './payment-confirm.page';
import { PaymentResultPage } from './payment-result.page';

/** What the confirmation shows of a payment. */
export interface PaymentSummary {
  amount: number;
  /** How many decimals the amount has; two, if nothing is said. */
  digits?: Digits;
  /** What else is about to happen: the label's language key, and the value. */
  rows: [label: string, value: string | undefined][];
  /** Until when a payment counts as today's. */
  closingTime?: string | null;
}

/** What the last two steps of a flow that ends with a payment need to know of it. */
export interface PaymentSteps<T extends object> {
  flow: Type<PaymentFlow<T>>;
  summary(data: Readonly<T>): PaymentSummary;
  /** The language keys of the confirmation's texts. `note` has a place for the closing time. */
  texts: Record<'step' | 'back' | 'title' | 'amount' | 'note' | 'pay', string>;
  /** The step before the confirmation. */
  back: string;
  /** The confirmation's place among the steps. */
  step: number;
  /** The compact header appears when the page is scrolled by more than so many pixels. */
  compactFrom?: number;
  /** Whether the page comes back to its top before the order leaves: until then the client can think better of it. */
  hasLastLook?: boolean;
  ids: { headers: string; pay: string; back: string };
}

/** The last two steps of such a flow. The confirmation opens only for a record that is ready. */
export function paymentSteps<T extends object>(
  payment: PaymentSteps<T>,
  isReady: (data: Readonly<Partial<T>>) => boolean,
): Routes {
  return [
    {
      path: 'confirm',
      component: PaymentConfirmPage,
      canActivate: [openStep(payment.flow, isReady)],
      data: { payment },
    },
    { path: 'result', component: PaymentResultPage, data: { payment } },
  ];
}
