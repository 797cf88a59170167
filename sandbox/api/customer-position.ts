import { refusal, type Route } from '../contract.ts';

const root = '/api-customer-position';

export const customerPosition: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/consolidated/v4.0`,
    query: { 'accountVyk?': 'text', 'originVyk?': 'text' },
    answer: ({ bank, username, query }) => {
      const { accounts } = bank.client(username)!;
      const active = query.accountVyk
        ? accounts?.find((account) => account.vykAccount === query.accountVyk)
        : accounts?.[0];
      if (accounts && !active) return refusal('QOR00001');
      const groups = active?.groups ?? [];
      const total = groups.reduce((sum, [, cents]) => sum + cents, 0);
      return {
        body: {
          vykAccounts:
            accounts?.map(({ groups: _groups, ...account }) => ({
              ...account,
              extAssessor: '4321',
              mailAssessor: 'asesora@banco.example',
              phoneAssessor: '6015550100',
            })) ?? null,
          totalAmount: total / 100,
          aptAccount: null,
          paAccount: null,
          risk: 'Moderado',
          customerProductsInformation: groups.map(([producto, cents, cantidad]) => ({
            producto,
            saldoActual: cents / 100,
            porcentajePortafolio: Math.round((cents / total) * 10000) / 100,
            cantidad,
            valorTotal: cents / 100,
          })),
        },
      };
    },
  },
];
