import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import {
  cancellationOrder,
  CancelData,
  hasCharge,
  hasDestination,
  inscription,
  isTaxed,
  restrictiveListQuery,
  wayToBePaid,
} from './cancel-order';

const registered = { id: 'MEDIO_RETIRO_001' };
const other = { id: 'MEDIO_RETIRO_002' };
const charge = { chargeNumber: '1', amount: 500.25, cancellationAvailableValue: 400 };
const fund = { vchPortfolioCode: 'F', fundAccount: '9', bankEntities: [23], chargeFICS: [charge] };
const typed = {
  documentsType: { strAbreviatura: 'N' },
  document: '900123456',
  accountHolder: 'Transportes ',
  banks: { id: '1023', idUnity: '23' },
  accountsType: { id: 'AHORROS' },
  accountNumber: '111',
} as TypedAccount;
const toOwn = { fund, charge, destination: registered, accountBank: { codeBank: '23', consecutive: 7 } };
const toTyped = { fund, charge, destination: other, typed, consecutive: 8 };
const data = (change: object) => ({ ...toOwn, ...change }) as unknown as CancelData;

it('a step needs an open charge of the fund, and an account of the kind that the client was offered', () => {
  const withCharge = (change: object) => ({ fund: { ...fund, chargeFICS: [{ ...charge, ...change }] } });
  const cases: [change: object, hasCharge: boolean, hasDestination: boolean][] = [
    [{}, true, true],
    [withCharge({ cancellationAvailableValue: 0 }), true, true],
    [withCharge({ bitAdditionProcess: true }), false, false],
    [withCharge({ bitCancelProcess: true }), false, false],
    [withCharge({ chargeNumber: '2' }), false, false],
    [{ fund: undefined }, false, false],
    [{ accountBank: undefined, consecutive: 8 }, true, false],
    [{ destination: undefined }, true, false],
    [{ destination: other }, true, false],
    [toTyped, true, true],
  ];
  for (const [change, ...ready] of cases) {
    expect([change, hasCharge(data(change)), hasDestination(data(change))]).toEqual([change, ...ready]);
  }
});

it.each([
  [{}, false],
  [{ accountBank: { codeBank: '10' } }, true],
  [{ accountBank: { codeBank: '10' }, fund: { ...fund, bankEntities: [] } }, false],
  [{ accountBank: { codeBank: '10' }, fund: { ...fund, bankEntities: undefined } }, false],
  [toTyped, true],
])('with %j the tax applies: %s', (change, expected) => expect(isTaxed(data(change))).toBe(expected));

it('the order names the account and what the bank knows of its holder', () => {
  const payDetailIN = { codDestinyBank: '23', fundAccount: '9', intCustomerAccount: '1001', value: 500.25 };
  expect(cancellationOrder(data({}), '1001')).toEqual({
    charge: '1',
    payDetailIN: { ...payDetailIN, destinyAccount: 7, gmf: false },
    portfolioCode: 'F',
  });
  expect(cancellationOrder(data(toTyped), '1001')).toEqual({
    charge: '1',
    payDetailIN: { ...payDetailIN, destinyAccount: 8, gmf: true },
    portfolioCode: 'F',
    titularDocumentNumber: '9001234568',
    titularName: 'Transportes',
  });
  expect(inscription(typed, data({}).fund)).toMatchObject({ holderDocument: '9001234568', holderName: 'Transportes' });
  expect(restrictiveListQuery(typed, '1001')).toMatchObject({
    clientDocumentId: '900123456',
    clientName: 'Transportes',
  });
});

it.each([
  [[registered, other], true, registered],
  [[other, registered], true, other],
  [[registered, other], false, other],
  [[registered], false, registered],
])('of %j a client with accounts (%s) gets %j', (items, hasAccounts, way) =>
  expect(wayToBePaid(items, hasAccounts)).toBe(way),
);
