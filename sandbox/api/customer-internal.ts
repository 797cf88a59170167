import type { Route } from '../contract.ts';

const root = '/api-customer-internal';

export const customerInternal: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/validate-customer-mobile`,
    answer: ({ bank, username }) => ({
      body: {
        customerInformation: {
          status: bank.client(username)!.accounts?.[0]?.statusCustomer ?? 'ACTIVO',
          advisor: 'Paula Andrea Mejía',
          advisorEmail: 'asesora@banco.example',
        },
      },
    }),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/permission`,
    query: { 'accountVyk?': 'text' },
    answer: ({ bank, username, query }) => {
      const accounts = bank.accounts(username);
      const account = accounts.find(({ vykAccount }) => vykAccount === query.accountVyk) ?? accounts[0];
      return { body: { globalFilter: account?.rights ?? { comisionista: true, fiduciaria: true } } };
    },
  },
];
