/*
 * Signs a client in, with one step or two. signIn checks the password and the terms, then either
 * opens a session at once or leaves an entry in bank.pending, which secondFactor looks up by its
 * session id and trades for a token. The other two routes report on the client or record the terms
 * and open no session.
 */
import { randomUUID } from 'node:crypto';
import { CODE_LIFE } from '../bank.ts';
import { CODE } from '../clients.ts';
import { refusal, type Answer, type Call, type Route, type Shape } from '../contract.ts';

const recaptcha: Shape = { response: 'captcha', secret: 'text' };
const credentials: Shape = { username: 'text', password: 'text', recaptcha, 'acceptTermsAndConditions?': 'flag' };
const code: Shape = {
  username: 'text',
  mfa_code: 'text',
  session: 'text',
  saveDevice: 'flag',
  'deviceKey?': 'text',
  recaptcha,
};

const root = '/api-mobile-auth';

function validateUserStatus({ bank, body }: Call): Answer {
  const client = bank.client(body.username);
  if (!client) return refusal('QOR00018');
  // A refusal set on the client is passed on as its own code and takes the place of the good
  // answer.
  return client.refusal ? refusal(client.refusal) : { body: { message: 'QOR00038' } };
}

function signIn({ bank, body }: Call): Answer {
  const client = bank.client(body.username);
  // An unknown name and a wrong password get the same code.
  if (!client || client.password !== body.password) return refusal('QOR00018');
  // The terms come before any session: without the flag the answer ends here, and the client has
  // to send the whole request again with it.
  if (bank.hasNewTerms(client, 'sign-in')) {
    if (!body.acceptTermsAndConditions) return { body: { message: 'QOR00078', data: {} } };
    bank.acceptTerms(client.username);
  }
  // A road that does not start with bank- needs no second step and gets its token now.
  if (!client.road.startsWith('bank-')) {
    return { body: { message: 'QOR00075', data: { idToken: bank.openSession(client.username) } } };
  }
  const session = randomUUID();
  // The end is reckoned on the bank's clock, as secondFactor reads it too, and CODE_LIFE has to be
  // in milliseconds.
  bank.pending.set(session, { username: client.username, end: bank.now.getTime() + CODE_LIFE });
  const type = client.road === 'bank-sms' ? 'SMS' : 'TOTP';
  return {
    body: { message: 'QOR00038', data: { session, type, ...(type === 'SMS' && { delivery: '+57******4321' }) } },
  };
}

function secondFactor({ bank, body }: Call): Answer {
  const awaited = bank.pending.get(body.session);
  // With no entry the names differ and the end is never read. The last millisecond still counts.
  const isAwaited = awaited?.username === body.username && awaited!.end >= bank.now.getTime();
  if (!isAwaited || body.mfa_code !== CODE) return refusal('QOR00019');
  // Only a right code removes the entry, so an id works once, while a wrong code can be corrected
  // until the time is up.
  bank.pending.delete(body.session);
  return { body: { message: 'QOR00038', data: { idToken: bank.openSession(body.username) } } };
}

function validateSaveTerms({ bank, body }: Call): Answer {
  const client = bank.client(body.username);
  if (!client) return refusal('QOR00018');
  if (bank.hasNewTerms(client, 'challenge')) {
    if (!body.acceptTermsAndConditions) return { body: { message: 'QOR00078' } };
    bank.acceptTerms(client.username);
  }
  return { body: { message: 'QOR00038' } };
}

export const mobileAuth: Route[] = [
  {
    method: 'POST',
    prefix: 'web',
    path: `${root}/validate-user-status`,
    body: credentials,
    answer: validateUserStatus,
  },
  { method: 'POST', prefix: 'web', path: `${root}/validate-save-terms`, body: credentials, answer: validateSaveTerms },
  { method: 'POST', prefix: 'web', path: `${root}/sign-in`, body: credentials, answer: signIn },
  { method: 'POST', prefix: 'web', path: `${root}/sign-in/sms`, body: code, answer: secondFactor },
  { method: 'POST', prefix: 'web', path: `${root}/sign-in/totp`, body: code, answer: secondFactor },
];
