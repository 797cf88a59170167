/*
 * Looks after a session that is already open: its terms, its end and the client's personal data.
 * The handlers take the username or token from the call itself, not from the body, and rely on the
 * bank knowing that client.
 */
import type { Route } from '../contract.ts';

const root = '/api-mobile-user-data';

export const mobileUserData: Route[] = [
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/check-session`,
    answer: () => ({ body: { message: 'QOR00038' } }),
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/validate-user-terms-session`,
    answer: ({ bank, username }) => ({
      body: { message: bank.hasNewTerms(bank.client(username)!, 'device') ? 'QOR00078' : 'QOR00038', data: {} },
    }),
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/save-pending-terms`,
    answer: ({ bank, username }) => {
      bank.acceptTerms(username);
      return { body: { message: 'QOR00038' } };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/close-session`,
    answer: ({ bank, token }) => {
      // Ends only the session of this call; other tokens of the same client stay.
      bank.tokens.delete(token);
      return { body: { message: 'QOR00038' } };
    },
  },
  {
    method: 'POST',
    prefix: 'portal',
    path: `${root}/get-user-data`,
    body: {},
    answer: ({ bank, username }) => {
      const client = bank.client(username)!;
      // Accounts may be absent or empty; the names then fall back to fixed ones.
      const person = client.accounts?.[0];
      const attributes = {
        given_name: person?.name ?? 'Luis Fernando',
        family_name: person?.lastName ?? 'Rojas',
        preferred_username: `${client.letter}:${client.documentNumber}`,
        email: 'cliente@correo.example',
        profile: client.profile,
      };
      // The app gets a list of name and value pairs, not an object.
      return { body: { data: Object.entries(attributes).map(([name, value]) => ({ name, value })) } };
    },
  },
];
