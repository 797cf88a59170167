import { isPaymentReturn, paymentState } from './payment';

const HOST = 'return.example';

it.each([
  [`https://${HOST}/a/b/c`, 'prod', true],
  [`https://${HOST}/a/b/`, 'prod', true],
  [`https://${HOST}/a/b`, 'prod', false],
  [`https://${HOST}/a/b/c/d`, 'prod', false],
  ['https://pay.example/a/b/c', 'prod', false],
  ['https://pay.example', 'prod', false],
  // The tests run under the phone's own host name.
  [`https://${HOST}/a/b/c`, 'dev', true],
  ['https://pay.example/a/b/c', 'uat', false],
] as const)('%s (%s) says that the client is back: %s', (url, APPVIEW, isBack) =>
  expect(isPaymentReturn(url, { APPVIEW, PAYMENT_RETURN: HOST })).toBe(isBack),
);

it('only a known status gives a verdict', () => {
  const states = ['APPROVED', 'PENDING', 'REJECTED', 'FAILED', 'approved'].map((status) =>
    paymentState({ status: { status } }),
  );
  expect([...states, paymentState({})]).toEqual(['done', 'pending', 'refused', 'refused', 'unknown', 'unknown']);
});
