import { refusal, type Route } from '../contract.ts';

export const clientRestriction: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: '/api-mobile-client-restriction/causal',
    body: { page: 'text', accountVyk: 'text' },
    answer: ({ bank, username, body }) => {
      const account = bank.client(username)!.accounts?.find(({ vykAccount }) => vykAccount === body.accountVyk);
      if (!account) return refusal('QOR00001');
      const causal = account.statusCustomer === 'BLOQUEADO' ? 'CL002' : 'CL000';
      return { body: { data: { components: null, operations: null, enabled: true, portal: 'mobile', causal } } };
    },
  },
];
