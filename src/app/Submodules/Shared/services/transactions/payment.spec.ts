import { constants } from '@shared/utils/config/constants';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';
import { formatDate } from '@shared/utils/dates';
import { format } from 'date-fns';
import { hasAddition } from './addition.service';
import { hasOpening } from './opening.service';
import { isPaymentReturn, judgePaymentOrder, paymentDate, paymentState } from './payment';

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

it.each([
  [{ codeStatus: 'OK', processUrl: `https://${HOST}/pay?id=1` }, 'done'],
  [{ codeStatus: 'OK', processUrl: `http://${HOST}`, error: null, errors: [] }, 'done'],
  [{ codeStatus: 'ERROR', message: 'Tiene un pago pendiente' }, 'refused'],
  [{ codeStatus: 'OK' }, 'unknown'],
  [{ codeStatus: 'OK', processUrl: null }, 'unknown'],
  [{ codeStatus: 'OK', processUrl: 'javascript:alert(1)//https://pay.example' }, 'unknown'],
  [{ codeStatus: 'OK', processUrl: 'https://' }, 'unknown'],
  [{ codeStatus: 'OK', processUrl: `https://${HOST}/pay`, errorMessage: 'Task timed out' }, 'unknown'],
  [{ errorMessage: 'Task timed out' }, 'unknown'],
  [{}, 'unknown'],
])('the answer %j begins a payment: %s', (answer: object, state) => expect(judgePaymentOrder(answer)).toBe(state));

it('only a known status gives a verdict', () => {
  const states = ['APPROVED', 'PENDING', 'REJECTED', 'FAILED', 'approved'].map((status) =>
    paymentState({ status: { status } }),
  );
  expect([...states, paymentState({})]).toEqual(['done', 'pending', 'refused', 'refused', 'unknown', 'unknown']);
  const contradiction = { status: { status: 'APPROVED' }, errorMessage: 'Task timed out' };
  expect(paymentState(contradiction)).toBe('unknown');
});

it.each(['2024-03-05T02:15:09Z', '2024-03-04T21:15:09.120-05:00', '2024-03-04T21:15:09', '2024-03-04 21:15:09'])(
  'a payment of %s shows the time on the client’s own clock',
  (date) => {
    const moment = /Z|-05:00/.test(date) ? new Date('2024-03-05T02:15:09Z') : new Date(2024, 2, 4, 21, 15, 9);
    const pattern = constants.config.formats.dateHourComplete;
    expect(formatDate(paymentDate({ date }), pattern)).toBe(format(moment, pattern));
  },
);

it('an order needs an amount that the fund takes, a kind of account, and for an addition an open charge of the fund', () => {
  const charge = { chargeNumber: '1' } as FicCharge;
  const fund = { minimumAmount: 100, chargeFICS: [charge] } as FicFund;
  const data = { fund, charge, amount: 100, account: { id: 'A' } };
  const changes: [change: object, addition: boolean, opening: boolean][] = [
    [{}, true, true],
    [{ amount: 99.99 }, false, false],
    [{ amount: undefined }, false, false],
    [{ account: undefined }, false, false],
    [{ fund: undefined }, false, false],
    [{ fund: { ...fund, minimumAmount: null }, amount: 0.01 }, true, true],
    [{ fund: { ...fund, minimumAmount: 0 }, amount: 0 }, false, false],
    [{ charge: { chargeNumber: '2' } }, false, true],
    [{ fund: { ...fund, chargeFICS: [{ ...charge, bitCancelProcess: true }] } }, false, true],
  ];
  for (const [change, ...ready] of changes) {
    const changed = { ...data, ...change } as Parameters<typeof hasAddition>[0] & Parameters<typeof hasOpening>[0];
    expect([change, hasAddition(changed), hasOpening(changed)]).toEqual([change, ...ready]);
  }
});
