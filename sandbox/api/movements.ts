/*
 * Answers both lists of pending movements as empty, after checking for funds that the account is
 * the client's.
 */
import { refusal, type Route } from '../contract.ts';

const root = '/api-movements';

/** Nothing is in process until clients can move money. */
export const movements: Route[] = [
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/pending-fic`,
    query: { accountVyk: 'text' },
    // A client without accounts gets undefined here and is refused like one who names a foreign
    // account.
    answer: ({ bank, username, query }) =>
      bank.client(username)!.accounts?.some(({ vykAccount }) => vykAccount === query.accountVyk)
        ? { body: { pendingMovementsList: [] } }
        : refusal('QOR00001'),
  },
  {
    method: 'GET',
    prefix: 'portal',
    path: `${root}/pending-fpv`,
    answer: () => ({ body: { pendingList: [] } }),
  },
];
