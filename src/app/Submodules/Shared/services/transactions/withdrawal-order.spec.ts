import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { findDestination } from '@shared/utils/models/transactions/bank-page-fic';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import type { FicFund, FicRegisteredAccount } from '@shared/utils/models/transactions/records';
import {
  decide,
  hasAccount,
  hasAmount,
  isInscribed,
  registeredOrder,
  restrictiveListQuery,
  typedOrder,
} from './withdrawal-order';

const typed: TypedAccount = {
  documentsType: { id: 'N', strAbreviatura: 'N' },
  document: '900123456',
  accountHolder: 'Transportes ',
  banks: { id: '1023', idUnity: '23', name: 'Banco Uno' },
  accountsType: { id: 'AHORROS', name: 'Ahorros' },
  accountNumber: '111',
  check: false,
  accountCustomName: 'Camiones ',
};
const account = {
  consecutive: 7,
  accountNumber: '111',
  accountType: 'Ahorros',
  name: 'BANCO UNO',
  codeBank: '23',
  titularDocumentTypeId: 'N',
  titularDocumentNumber: '900123456',
  titularName: 'TRANSPORTES',
} as FicRegisteredAccount;
const charge = { chargeNumber: '1', withdrawalAvailableValue: 500, bitCancelProcess: false };
const fund = {
  vchPortfolioCode: 'F',
  fundAccount: '9',
  minimumAmount: 100,
  chargeFICS: [charge],
} as unknown as FicFund;
const destination = { id: 'MEDIO_RETIRO_001' };
const ask = { ask: { typeId: 'N', numberId: '9001234568', codePortfolio: 'F', bankIdUnity: '23' } };

it.each([
  ['a listed account has its tax asked for', { account }, undefined, ask],
  ['and goes on with it', { account }, { data: true }, { data: { accountBank: account, isGmf: true } }],
  ['or without an answer', { account }, {}, { data: { accountBank: account, isGmf: undefined } }],
  ['a typed account has its tax asked for', {}, undefined, ask],
  ['and goes on with it', {}, { data: false }, { data: { accountBank: undefined, isGmf: false } }],
  ['but not without an answer', {}, { data: null }, { isRefused: true }],
  ['one to be inscribed may be so already', { typed: { ...typed, check: true } }, undefined, { existing: account }],
  ['another one not', { typed: { ...typed, check: true, accountNumber: '112' } }, undefined, ask],
])('%s', (_case, choice, tax, expected) =>
  expect(decide({ destination, typed, ...choice }, [account], 'F', tax)).toMatchObject(expected),
);

it('a step needs a charge of the fund, an amount within its bounds, and an account', () => {
  const data = { fund, charge: { ...charge }, amount: 500 } as Parameters<typeof hasAmount>[0];
  const cases: [change: object, isReady: boolean][] = [
    [{}, true],
    [{ amount: 500.01 }, false],
    [{ amount: 99 }, false],
    [{ amount: undefined }, false],
    [{ charge: { ...charge, chargeNumber: '2' } }, false],
    [{ fund: undefined }, false],
    [{ fund: { ...fund, maximumAmountAllow: 400 } }, false],
    [{ fund: { ...fund, minimumAmount: null }, amount: 0 }, false],
    [{ fund: { ...fund, chargeFICS: [{ ...charge, bitCancelProcess: true }] } }, false],
  ];
  for (const [change, isReady] of cases) expect([change, hasAmount({ ...data, ...change })]).toEqual([change, isReady]);
  expect(hasAccount({ ...data, destination })).toBe(false);
  expect(hasAccount({ ...data, destination, typed })).toBe(true);
});

it('a tax number has its check digit everywhere but on the restrictive list', () => {
  const data = { fund, charge, amount: 200, accountBank: account, typed } as unknown as Parameters<
    typeof typedOrder
  >[0];
  expect(registeredOrder(data, '1').titularDocumentNumber).toBe('9001234568');
  expect(restrictiveListQuery(data, '1').beneficiaryNumberId).toBe('900123456');
  const { inscriptionRequest, transactionWithdrawalRequest } = typedOrder(data, '1');
  expect([inscriptionRequest.holderDocument, transactionWithdrawalRequest.titularDocumentNumber]).toEqual([
    '9001234568',
    '9001234568',
  ]);
  const { holderName, accountCustomName } = inscriptionRequest;
  expect([holderName, accountCustomName, transactionWithdrawalRequest.titularName]).toEqual([
    'Transportes',
    'Camiones',
    'Transportes',
  ]);
});

it.each([
  ['QOR00038', true],
  ['QOR00073', false],
  ['QOR00081', undefined],
  ['QOR00083', true],
  ['QOR00082', false],
  [undefined, undefined],
])('the code %s says whether the account was inscribed: %s', (message, hasJoined) =>
  expect(isInscribed({ message }, true)).toBe(hasJoined),
);

it.each([
  ['4:00 pm', 'las 4:00 p. m.'],
  ['01:30 am', 'la 01:30 a. m.'],
  ['12:00 pm', 'las 12:00 p. m.'],
  [null, ''],
])('the closing hour %s reads "%s"', (time, text) => expect(closingHour(time).replaceAll('\u00a0', ' ')).toBe(text));

it.each([
  [['MEDIO_RETIRO_002', 'MEDIO_RETIRO_001'], 'MEDIO_RETIRO_001', 'MEDIO_RETIRO_002'],
  [['A', 'B'], 'A', 'B'],
  [['MEDIO_RETIRO_002'], 'MEDIO_RETIRO_001', 'MEDIO_RETIRO_002'],
])('among the destinations %j the ways to be paid are %s and %s', (ids, registered, other) => {
  const items = ids.map((id) => ({ id }));
  expect([findDestination(items, 'registered').id, findDestination(items, 'typed').id]).toEqual([registered, other]);
});
