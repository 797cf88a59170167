import type { Route } from '../contract.ts';

const path = '/api-access-login';

export const accessLogin: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path,
    answer: ({ bank, username }) => {
      const last = bank.visits.get(username);
      return { body: last ? { accessDate: String(last) } : {} };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path,
    body: 'moment',
    answer: ({ bank, username, body }) => {
      bank.visits.set(username, Date.parse(body));
      return { body: { message: 'QOR00038' } };
    },
  },
];
