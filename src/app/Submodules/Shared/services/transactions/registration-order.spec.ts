/*
 * Checks when the registration steps open and what order comes of the typed data. One complete
 * record serves as the basis, and each case changes a single field of it. The sign-in name decides
 * whether the account counts as the client's own.
 */
import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { clientDocument, hasAccount, hasHolder, holderName, registrationOrder } from './registration-order';

const data: Partial<TypedAccount> = {
  holderType: { id: 'CUENTA_PERSONAL' },
  accountHolder: 'Ana Torres ',
  documentsType: { id: '1', strAbreviatura: 'N' },
  document: '900123456',
  confirmDocument: '900123456',
  banks: { id: '1023', idUnity: '23', name: 'Banco Uno' },
  accountsType: { id: 'AHORROS', name: 'Ahorros' },
  accountNumber: '0123456',
  confirmAccountNumber: '0123456',
};

// The account needs a valid holder too, so a fault there closes both steps. Numbers are compared
// as text: without its leading zero, 0123456 is another account.
it.each([
  ['all', {}, true, true],
  ['another document number', { confirmDocument: '900123457' }, false, false],
  ['a blank name', { accountHolder: ' ' }, false, false],
  ['another account number', { confirmAccountNumber: '123456' }, true, false],
  ['no bank', { banks: undefined }, true, false],
])('with %s the steps open as they should', (_case, change, holder, account) =>
  expect([hasHolder({ ...data, ...change }), hasAccount({ ...data, ...change })]).toEqual([holder, account]),
);

it('the order holds what was chosen, and the number of the bank that its receiver knows', () => {
  expect(registrationOrder(data, 'idUnity', 'N9001234568')).toEqual({
    accountNumber: '0123456',
    accountType: 'AHORROS',
    bank: '23',
    holder: true,
    holderDocument: '900123456',
    holderDocumentType: 'N',
    holderName: 'Ana Torres',
    recurrent: true,
  });
  expect(registrationOrder(data, 'id', 'N9001234568')).toMatchObject({ bank: '1023' });
});

// Choice, document type and number must all match; a single difference makes holder false.
it.each([
  ['the client’s document', {}, true],
  ['somebody else’s number', { document: '900123457' }, false],
  ['another type of document', { documentsType: { id: '2', strAbreviatura: 'C' } }, false],
  ['the choice of somebody else’s account', { holderType: { id: 'CUENTA_TERCERO' } }, false],
])('with %s the account is the client’s own: %s', (_case, change, holder) =>
  expect(registrationOrder({ ...data, ...change }, 'id', 'N9001234568')).toMatchObject({ holder }),
);

// Only the letter N cuts the number to nine digits. Without a name both parts are empty.
it('a tax number loses its check digit, other documents nothing', () => {
  expect(['N9001234568', 'C1020304050', null].map((name) => clientDocument(name).number)).toEqual([
    '900123456',
    '1020304050',
    '',
  ]);
});

// Accents, the ampersand and the dots go, and the gap left behind shrinks to one space.
it('the client’s name has only what its field takes', () => {
  expect(['MARÍA PEÑA & HIJOS S.A.S.', null].map(holderName)).toEqual(['Maria Pena Hijos SAS', '']);
});
