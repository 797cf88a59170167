import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import library, { type ICognitoStorage } from 'amazon-cognito-identity-js';
import { startSandbox, type Sandbox } from './server.ts';

let sandbox: Sandbox;
before(async () => (sandbox = await startSandbox()));
afterEach(() => sandbox.reset());
after(() => sandbox.close());

const { AuthenticationDetails, CognitoUser, CognitoUserPool } = library;

const headers = {
  sessionId: '0b8d1f6e-2d3a-4c1b-9e5f-6a7b8c9d0e1f',
  deviceId: 'test',
  'Content-Type': 'application/json',
};
/** A token as the app gets it: from the captcha service's own script. */
async function captcha() {
  const script = await (await fetch(`${sandbox.url}/captcha/api.js`)).text();
  const page = {} as { grecaptcha: { execute(): Promise<string> } };
  new Function('window', script)(page);
  return { response: await page.grecaptcha.execute(), secret: '' };
}

async function post(path: string, body?: unknown, more: Record<string, string> = {}) {
  const answer = await fetch(`${sandbox.url}/app${path}`, {
    method: 'POST',
    headers: { ...headers, ...more },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return { status: answer.status, body: await answer.json() };
}

test('the real client library gets past the password, the code and a remembered device', async () => {
  const entries = new Map<string, string>();
  const storage: ICognitoStorage = {
    getItem: (key) => entries.get(key) ?? null,
    setItem: (key, value) => void entries.set(key, value),
    removeItem: (key) => void entries.delete(key),
    clear: () => entries.clear(),
  };
  const pool = new CognitoUserPool({
    UserPoolId: 'us-east-1_Sandbox01',
    ClientId: 'sandboxclient',
    endpoint: `${sandbox.url}/idp`,
    Storage: storage,
  });
  const newUser = () => new CognitoUser({ Username: 'C1020304050', Pool: pool, Storage: storage });
  const signIn = (user: InstanceType<typeof CognitoUser>, password: string) =>
    new Promise<string>((resolve) =>
      user.authenticateUser(new AuthenticationDetails({ Username: 'C1020304050', Password: password }), {
        onSuccess: () => resolve('signed in'),
        onFailure: (error) => resolve(error.code),
        mfaRequired: (name) => resolve(name),
      }),
    );
  const sendCode = (user: InstanceType<typeof CognitoUser>, code: string) =>
    new Promise<string>((resolve) =>
      user.sendMFACode(code, { onSuccess: () => resolve('signed in'), onFailure: (error) => resolve(error.code) }),
    );

  assert.equal(await signIn(newUser(), 'wrong'), 'NotAuthorizedException');

  const user = newUser();
  assert.equal(await signIn(user, 'Clave2026*'), 'SMS_MFA');
  assert.equal(await sendCode(user, '000000'), 'CodeMismatchException');
  assert.equal(await sendCode(user, '123456'), 'signed in');
  const remembered = await new Promise((resolve) =>
    user.setDeviceStatusRemembered({ onSuccess: () => resolve(true), onFailure: resolve }),
  );
  assert.equal(remembered, true);

  assert.equal(await signIn(newUser(), 'Clave2026*'), 'signed in');
});

test('a request that breaks the contract is refused and logged with its reason', async () => {
  const path = '/web/api-mobile-auth/sign-in';
  const good = { username: 'C1020304051', password: 'Clave2026*', recaptcha: await captcha() };
  const cases: [reason: RegExp, answer: Promise<{ status: number }>][] = [
    [/password is missing/, post(path, { ...good, password: undefined })],
    [/extra is not known/, post(path, { ...good, extra: 1 })],
    [/username is not a text/, post(path, { ...good, username: 5 })],
    [/no fresh captcha/, post(path, { ...good, recaptcha: { response: `captcha-${'a'.repeat(32)}`, secret: '' } })],
    [/sessionId/, post(path, good, { sessionId: '1' })],
    [/bare token/, post(path, good, { Authorization: 'Bearer abc' })],
    [/not a path/, post('/web/elsewhere', good)],
  ];
  for (const [reason, answer] of cases) {
    assert.ok((await answer).status >= 400);
    assert.ok(
      sandbox.log().some((line) => reason.test(line.reason)),
      String(reason),
    );
  }
  assert.equal((await post('/portal/api-mobile-user-data/check-session')).status, 401);
});

test('a session lasts from the sign-in to its end, and tests can program answers', async () => {
  const credentials = { username: 'C1020304051', password: 'Clave2026*', recaptcha: await captcha() };
  const { idToken } = (await post('/web/api-mobile-auth/sign-in', credentials)).body.data;
  const check = () => post('/portal/api-mobile-user-data/check-session', undefined, { Authorization: idToken });
  assert.equal((await check()).status, 200);

  sandbox.program('/api-mobile-user-data/check-session', { status: 503 }, { body: { message: 'QOR00019' } });
  assert.equal((await check()).status, 503);
  assert.deepEqual((await check()).body, { message: 'QOR00019' });
  assert.equal((await check()).status, 200);

  // The bank does nothing behind an answer that a test has prepared.
  const close = () => post('/portal/api-mobile-user-data/close-session', undefined, { Authorization: idToken });
  sandbox.program('POST /api-mobile-user-data/close-session', { status: 500 });
  assert.equal((await close()).status, 500);
  assert.equal((await check()).status, 200);
  await close();
  assert.equal((await check()).status, 401);
  assert.equal(sandbox.requests('/api-mobile-user-data/check-session').length, 6);

  // Or it has done what was asked, and says something else; and it does nothing twice for the same number.
  const next = (await post('/web/api-mobile-auth/sign-in', { ...credentials, recaptcha: await captcha() })).body.data;
  const end = () =>
    post('/portal/api-mobile-user-data/close-session', undefined, { Authorization: next.idToken, orderId: '1' });
  sandbox.program('POST /api-mobile-user-data/close-session', { acts: true, status: 504 });
  assert.deepEqual([(await end()).status, (await end()).status], [504, 504]);
  assert.equal((await end()).status, 504);
  assert.deepEqual(sandbox.log(), []);
});

test('the date moves and everything goes back to the start', async () => {
  sandbox.today = new Date('2027-03-01T12:00:00Z');
  await post('/web/elsewhere');
  const [request] = sandbox.requests();
  assert.equal(request!.time.toISOString().slice(0, 10), '2027-03-01');
  sandbox.reset();
  assert.ok(Math.abs(sandbox.today.getTime() - Date.now()) < 1000);
  assert.deepEqual([sandbox.requests(), sandbox.log()], [[], []]);
});
