/*
 * Turns the form for a pension contribution into an order at the gateway. The contribution itself
 * is handed over as a function and is not carried out here.
 */
import { cents } from '../books/amounts.ts';
import { contribute } from '../books/pension.ts';
import { demand, refusal, type Route } from '../contract.ts';
import { orderPayment } from './payments.ts';

export const pensionContribution: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: '/api-transactions-fpv/addV2',
    body: {
      accountContributionOrigin: 'text',
      declarationLegalResources: 'flag',
      depositValue: 'number',
      taxBenefit: 'flag',
      withholdingTax: 'flag',
      otherSources: 'flag',
    },
    answer: (call) => {
      const { bank, username, body } = call;
      // Comes first, so that without the declaration nothing is looked up or ordered.
      demand(body.declarationLegalResources, 'the client has not declared where the money comes from');
      // The contribution names no account: it goes to the client's first one.
      const account = bank.accounts(username).find(({ holdings }) => holdings.pensions.length);
      if (!account) return refusal('QOR00001');
      const amount = cents(body.depositValue);
      // The day is read when the function runs, not when the order is placed. The first pension is
      // there, because the account was chosen for having one.
      const operation = () => contribute(account.holdings.pensions[0]!, amount, body.taxBenefit, bank.today);
      return orderPayment(call, { into: 'pensions', account, amount, operation });
    },
  },
];
