/*
 * Answers the request for a client's consolidated position: it lists the accounts of the user and
 * sums up the holdings of one of them. Names, totals, percentages and product rows come from one
 * grouped list, so an index means the same product throughout.
 */
import { pesos, shares, sum } from '../books/amounts.ts';
import { groups } from '../books/holdings.ts';
import { refusal, type Route } from '../contract.ts';

export const customerPosition: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: '/api-customer-position/consolidated/v4.0',
    query: { 'accountVyk?': 'text', 'originVyk?': 'text' },
    answer: ({ bank, username, query }) => {
      const accounts = bank.accounts(username);
      // Without accountVyk the client's first account is the active one.
      const active = query.accountVyk
        ? accounts.find((account) => account.vykAccount === query.accountVyk)
        : accounts[0];
      // A named account that isn't among the client's is refused. A client with no accounts
      // passes, and gets null for vykAccounts and an empty product list.
      if (accounts.length && !active) return refusal('QOR00001');
      const held = active ? groups(active.holdings) : [];
      const values = held.map(({ value }) => value);
      const percentages = shares(values);
      const vykAccounts = accounts.map(({ vykAccount, partyName, name, lastName, statusCustomer }) => ({
        vykAccount,
        partyName,
        name,
        lastName,
        statusCustomer,
        extAssessor: '4321',
        mailAssessor: 'asesora@banco.example',
        phoneAssessor: '6015550100',
      }));
      return {
        body: {
          vykAccounts: accounts.length ? vykAccounts : null,
          totalAmount: pesos(sum(values)),
          aptAccount: null,
          paAccount: null,
          risk: 'Moderado',
          customerProductsInformation: held.map(({ name, value, paid, quantity }, index) => ({
            producto: name,
            saldoActual: pesos(value),
            porcentajePortafolio: percentages[index],
            cantidad: quantity,
            valorTotal: pesos(paid),
          })),
        },
      };
    },
  },
];
