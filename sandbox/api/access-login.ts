import type { Route } from '../contract.ts';

const path = '/api-access-login';

export const accessLogin: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path,
    answer: ({ bank, username }) => {
      const visit = bank.visits.get(username);
      return { body: visit ? { accessDate: String(visit.getTime()) } : {} };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path,
    body: 'text',
    answer: ({ bank, username, body }) => {
      bank.visits.set(username, new Date(body as string));
      return { body: { message: 'QOR00038' } };
    },
  },
];
