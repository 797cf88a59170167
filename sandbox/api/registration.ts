/*
 * Takes a client without a log-in through the registration: identity, code, password, confirmed
 * mail and second factor. Progress is kept in bank.registrations, whose steps go from 1 to 4, and
 * each later handler first calls under, directly or through newClient, with the step that it
 * needs. The password and the road are written to the client's own record; once the road is no
 * longer 'register', bank.client finds the client. The request for a forgotten password stands
 * apart and needs such a client.
 */
import { randomUUID } from 'node:crypto';
import type { Registration } from '../bank.ts';
import { CODE, REACHED, type DemoClient } from '../clients.ts';
import { demand, refusal, type Answer, type Call, type Route, type Shape } from '../contract.ts';

const recaptcha: Shape = { response: 'captcha', secret: 'text' };
const root = '/api-mobile-auth';
const done = (data?: object): Answer => ({ body: { message: 'QOR00038', data } });

/** The client's registration. The app comes here only after so many steps; one whose answer got lost it may repeat. */
function under({ bank }: Call, username: string, steps: number, transactionId?: string): Registration {
  // The step is a lower bound, so a client at step 2 may send the code again. Without a
  // transactionId that comparison is skipped: from the password on, the username alone finds the
  // registration.
  const registration = bank.registrations.get(username);
  demand(registration && registration.steps >= steps, `${username} has not come so far with the registration`);
  demand(!transactionId || registration.transactionId === transactionId, "the transaction is another client's");
  return registration;
}

function requestToken({ bank, body }: Call): Answer {
  const { idNumber, idType, isAcceptTermsAndConditions } = body['request-token'];
  demand(isAcceptTermsAndConditions, 'the terms are not accepted');
  const username = `${idType}${idNumber}`;
  const client = bank.person(username);
  // A client with a refusal of their own gets that code first. Unknown clients and those who
  // already have a log-in share the next one.
  if (client?.refusal) return refusal(client.refusal);
  if (client?.road !== 'register') return refusal('QOR00018');
  const transactionId = randomUUID();
  // Asking again replaces the entry: the steps start over at 1, and the earlier transactionId no
  // longer passes.
  bank.registrations.set(username, { transactionId, steps: 1 });
  return done({ transactionId, ...REACHED });
}

function checkToken(call: Call): Answer {
  const { idType, idNumber, transactionId, token } = call.body;
  const registration = under(call, `${idType}${idNumber}`, 1, transactionId);
  // A wrong code leaves the steps as they are, so the client can try again.
  if (token !== CODE) return refusal('QOR00019');
  // Set, not added to: a repeated request at step 2 stays at 2, where adding one would give 3 and
  // skip the password.
  registration.steps = 2;
  return done({ checkSMSResult: true });
}

function signUp(call: Call): Answer {
  const { typeId, numberId, password } = call.body;
  const username = `${typeId}${numberId}`;
  const registration = under(call, username, 2);
  // 8 to 16 printable ASCII characters without spaces, among them a small letter, a capital, a
  // digit and a sign. Eight letters and digits alone fail the last rule.
  const rules = [/^[!-~]{8,16}$/, /[a-z]/, /[A-Z]/, /\d/, /[^A-Za-z0-9]/];
  demand(
    rules.every((rule) => rule.test(password)),
    'the password breaks the rules',
  );
  // The client exists, because requestToken makes an entry just for someone whom bank.person
  // found. The password alone opens nothing yet: the road is still 'register'.
  call.bank.person(username)!.password = password;
  registration.steps = 3;
  return done({ emailDestination: REACHED.email });
}

function confirm(call: Call): Answer {
  const registration = under(call, call.body.username, 3);
  if (call.body.mfa_code !== CODE) return refusal('QOR00019');
  registration.steps = 4;
  return done({ status: 'CONFIRMED' });
}

/** The client who has just chosen this password. */
function newClient(call: Call): DemoClient {
  const { username, password } = call.body;
  under(call, username, 4);
  const client = call.bank.person(username)!;
  demand(client.password === password, 'the password is not the one that was saved');
  return client;
}

/** With codes by text message the client can sign in from now on. An authenticator app has to prove itself first. */
function chooseMfa(call: Call): Answer {
  const { mfaChose } = call.body;
  demand(['SMS', 'TOTP'].includes(mfaChose), `${mfaChose} is no second factor`);
  const client = newClient(call);
  // For TOTP the road stays 'register', and the client can't sign in until verifyTotp has seen the
  // right code.
  if (mfaChose === 'SMS') client.road = 'provider-sms';
  return done({ status: 'SUCCESS' });
}

function verifyTotp(call: Call): Answer {
  const client = newClient(call);
  if (call.body.code !== CODE) return refusal('QOR00019');
  client.road = 'provider-totp';
  return done();
}

const document: Shape = { idNumber: 'text', idType: 'text', isAcceptTermsAndConditions: 'flag' };
const transaction = { transactionId: 'text', idNumber: 'text', idType: 'text', recaptcha } as const;
const post = (path: string, body: Shape, answer: Route['answer']): Route => ({
  method: 'POST',
  prefix: 'web',
  path: `${root}${path}`,
  body,
  answer,
});

export const registration: Route[] = [
  post('/orchestrate/request-token', { 'request-token': document, recaptcha }, requestToken),
  post('/orchestrate/check-token', { ...transaction, token: 'text' }, checkToken),
  post('/orchestrate/resend-token', transaction, (call) => {
    // The code is a constant, so sending it again comes down to checking that the client is far
    // enough; the steps don't move.
    const { idType, idNumber, transactionId } = call.body;
    under(call, `${idType}${idNumber}`, 1, transactionId);
    return done();
  }),
  post('/orchestrate/save-and-signup', { numberId: 'text', typeId: 'text', password: 'text', recaptcha }, signUp),
  post('/sign-up/confirmation', { mfa_code: 'text', recaptcha, username: 'text' }, confirm),
  post('/sign-up/resend-confirmation-code', { username: 'text', recaptcha }, (call) => {
    under(call, call.body.username, 3);
    return done();
  }),
  post('/sign-in/choose-mfa', { mfaChose: 'text', password: 'text', username: 'text', recaptcha }, chooseMfa),
  post('/sign-in/verify-totp', { username: 'text', password: 'text', code: 'text', recaptcha }, verifyTotp),
  // The mail leads to a page of the bank's, outside the app.
  post('/forgot-password', { userName: 'text', recaptcha }, ({ bank, body }) =>
    bank.client(body.userName) ? done({ destination: REACHED.email }) : refusal('QOR00018'),
  ),
];
