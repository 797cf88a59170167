/*
 * Holds the demo clients of the sandbox as one list of data, in which an entry stands for one
 * situation: a way to sign in, a refusal, a kind of document or a special set of accounts. The
 * entries go through client(), which fills in what an entry leaves out, and account() turns a
 * number, a name and an opening into an account. What an entry states wins over the defaults, so
 * it names only what makes it special. The flow tests rely on user names, account numbers and
 * balances from this list.
 */
import { COLLECTOR } from './books/market.ts';
import type { Opening } from './books/opening.ts';

/** How a client gets in: the identity provider's codes, the bank's own codes, or no code at all. */
export type Road =
  | 'provider-sms'
  | 'provider-totp'
  | 'provider-new-password'
  | 'bank-sms'
  | 'bank-totp'
  | 'direct'
  /** Not at all: the client has to register first. */
  | 'register';

/**
 * One investment account of a client and the state in which it starts. The optional fields mark
 * exceptions, so an ordinary account leaves them out.
 */
export interface DemoAccount {
  /**
   * Requests name the account by this text in accountVyk, and the bank looks it up together with
   * the user name.
   */
  vykAccount: string;
  partyName: string;
  name: string;
  lastName: string;
  statusCustomer: 'ACTIVO' | 'BLOQUEADO' | 'INACTIVO';
  opening: Opening;
  /** Whose bank accounts are inscribed for payouts; the client's own, unless said otherwise. */
  registered?: 'none' | 'others';
  /** A special case of the pension fund: a tax benefit, a withdrawal that is still open, or a ban on withdrawals. */
  pensioner?: 'exempt' | 'claiming' | 'barred';
  /** The rights to move money in funds and in the pension fund; both, unless said otherwise. */
  rights?: { comisionista: boolean; fiduciaria: boolean };
}

export interface DemoClient {
  /** What this client is good for. */
  about: string;
  documentName: string;
  letter: string;
  /**
   * A text and not a number, since a passport such as AB123456 has letters. A company's number
   * stands here without its check digit: 900123456, while the username is N9001234568.
   */
  documentNumber: string;
  /** The name under which the client signs in; a tax number has its check digit at the end. */
  username: string;
  password: string;
  road: Road;
  /** New terms wait at the bank's own sign-in, on a remembered device or at the provider's challenge. */
  terms?: 'sign-in' | 'device' | 'challenge';
  /** The bank refuses this client with this code. */
  refusal?: string;
  /** "BANCO" for clients whom the app can't serve. */
  profile: string;
  /**
   * Null stands for a client without investment accounts. Leaving the field out of an entry is
   * something else: client() then supplies a default account.
   */
  accounts: DemoAccount[] | null;
  /** The first destination of a payout is a typed account, not one of the list. */
  paysTypedFirst?: true;
}

/**
 * Amounts are in cents, so 1_250_000_00 is 1,250,000.00 pesos. The second number of a pair is a
 * count, as the 18 in the entry that holds all eighteen funds. account() falls back on this
 * opening when it gets none.
 */
const small: Opening = { funds: [1_250_000_00, 1], fixed: [3_800_500_25, 1] };

/**
 * Several accounts hold this same object, so a change here changes the starting balances of all of
 * them, and code that writes into an opening would do so too. An entry that needs a variation
 * spreads it into a new object first.
 */
const varied: Opening = {
  funds: [84_250_310_42, 3],
  fixed: [41_980_000_00, 2],
  pensions: [29_412_876_90, 1],
  shares: [12_937_620_86, 4],
  cash: 6_500_000_00,
};

/**
 * Builds an account without any of the optional marks; entries that need one spread the result and
 * add it. The status comes last, so an entry that sets it has to pass the opening as well, even
 * when that is the usual small one.
 */
function account(
  vykAccount: string,
  partyName: string,
  opening = small,
  statusCustomer: DemoAccount['statusCustomer'] = 'ACTIVO',
): DemoAccount {
  // Only the first word becomes the name, and the rest is the last name: LUIS FERNANDO ROJAS gives
  // LUIS and FERNANDO ROJAS. Company names are cut in the same way.
  const [name = '', ...lastNames] = partyName.split(' ');
  return { vykAccount, partyName, name, lastName: lastNames.join(' '), statusCustomer, opening };
}

/**
 * Written out because account() would split this name after ANA, while here ANA MARIA belongs
 * together as the first name.
 */
const ana: DemoAccount = {
  vykAccount: '1001',
  partyName: 'ANA MARIA DEL RIO',
  name: 'ANA MARIA',
  lastName: 'DEL RIO',
  statusCustomer: 'ACTIVO',
  opening: varied,
};

/**
 * The three fields without a sensible default are required, and an entry may set any other field
 * of a client or leave it out.
 */
type Given = Pick<DemoClient, 'about' | 'documentNumber' | 'road'> & Partial<DemoClient>;

/**
 * Letter and number are taken out first because the username is made of them: C and 1020304050
 * give C1020304050. The rest is spread last, so that a username, a password or accounts in the
 * entry replace the defaults. The default account is named after the last four digits, as 4051 for
 * 1020304051.
 */
function client({ letter = 'C', documentNumber, ...rest }: Given): DemoClient {
  return {
    documentName: 'Cédula de ciudadanía',
    letter,
    documentNumber,
    username: `${letter}${documentNumber}`,
    password: 'Clave2026*',
    profile: 'customer',
    accounts: [account(documentNumber.slice(-4), 'LUIS FERNANDO ROJAS')],
    ...rest,
  };
}

/**
 * Tests find a client by username and account number and count on the details of the entry, such
 * as the order of portfolios or a missing exempt balance. A new situation is better served by a
 * new entry with an unused document number than by a change to an existing one.
 */
export const demoClients: DemoClient[] = [
  client({
    about: 'many products; a code by text message',
    documentNumber: '1020304050',
    road: 'provider-sms',
    accounts: [ana],
  }),
  client({ about: 'straight to the position, without a code', documentNumber: '1020304051', road: 'direct' }),
  client({
    about: 'a company (NIT) with long names and large amounts',
    documentName: 'NIT',
    letter: 'N',
    documentNumber: '900123456',
    username: 'N9001234568',
    road: 'direct',
    accounts: [
      account('7700', 'INVERSIONES Y CONSTRUCCIONES DEL PACÍFICO COLOMBIANO S.A.S.', {
        funds: [1_284_250_310_999_42, 12],
        fixed: [841_980_000_000_10, 7],
        pensions: [129_412_876_900_00, 2],
        shares: [84_937_620_860_33, 31],
        cash: 16_500_000_000_00,
        derivatives: [9_412_000_000_01, 3],
        currencies: [4_120_000_000_00, 1],
        warranties: 2_050_000_000_00,
        liquidity: [61_000_000_000_00, 5],
      }),
    ],
  }),
  client({
    about: 'two investment accounts',
    documentNumber: '1020304052',
    road: 'direct',
    accounts: [account('2001', 'CARLOS ANDRÉS PEÑA'), account('2002', 'PEÑA HERMANOS S.A.S.', varied)],
  }),
  client({
    about:
      'long lists: many titles and all eighteen funds, so none is left to open; the other account moves no funds and has no open contracts',
    documentNumber: '1020304067',
    road: 'direct',
    accounts: [
      account('5001', 'GABRIELA SOTO URIBE', {
        funds: [972_640_118_07, 18],
        fixed: [418_300_950_64, 25],
        pensions: [155_020_400_31, 2],
        shares: [64_211_908_55, 14],
        cash: 3_120_45,
        derivatives: [38_400_000_00, 12],
        currencies: [21_875_300_20, 2],
        liquidity: [290_115_000_99, 30],
      }),
      {
        ...account('5002', 'SOTO URIBE Y CÍA. S. EN C.', {
          funds: [18_400_000_00, 2],
          pensions: [7_300_000_01, 1],
          derivatives: [12_000_000_00, 0],
          liquidity: [25_000_000_00, 1],
        }),
        rights: { comisionista: false, fiduciaria: true },
      },
    ],
  }),
  client({
    about: 'no bank account inscribed for payouts',
    documentNumber: '1020304068',
    road: 'direct',
    accounts: [{ ...account('5003', 'HERNÁN DARÍO VALENCIA', varied), registered: 'none' }],
  }),
  client({
    about: 'payouts to the accounts of others, one of them on a restrictive list',
    documentNumber: '1020304069',
    road: 'direct',
    accounts: [{ ...account('5004', 'LUCÍA BERNAL OSORIO', varied), registered: 'others' }],
  }),
  client({
    about:
      'pensions with a tax benefit; new contributions wait in a portfolio of their own, and a closed one is locked',
    documentNumber: '1020304070',
    road: 'direct',
    accounts: [
      {
        ...account('5005', 'BEATRIZ ELENA MORA', {
          ...varied,
          portfolios: [COLLECTOR, 'Moderado Balanceado', 'Dólares', 'Inmobiliario Cerrado 2030'],
        }),
        pensioner: 'exempt',
      },
    ],
  }),
  client({
    about: 'a withdrawal from the pension fund is still open, so no other one and no recomposition starts',
    documentNumber: '1020304071',
    road: 'direct',
    accounts: [{ ...account('5006', 'JORGE IVÁN CASTAÑO', varied), pensioner: 'claiming' }],
  }),
  client({
    about: 'the pension fund refuses withdrawals',
    documentNumber: '1020304072',
    road: 'direct',
    accounts: [{ ...account('5007', 'OLGA PATRICIA LEÓN', varied), pensioner: 'barred' }],
  }),
  client({
    about: 'pensions without an exempt balance, so no portfolio is recomposed by it',
    documentNumber: '1020304074',
    road: 'direct',
    accounts: [account('5009', 'NATALIA FRANCO DÍAZ', { ...varied, taxes: [0, 2, 1] })],
  }),
  client({
    about: 'the first destination of payouts is a typed account, as when a charge is cancelled',
    documentNumber: '1020304073',
    road: 'direct',
    accounts: [account('5008', 'ÁLVARO NIÑO TORRES', varied)],
    paysTypedFirst: true,
  }),
  client({ about: 'a time-based code', documentNumber: '1020304053', road: 'provider-totp' }),
  client({ about: "a code of the bank's own, by text message", documentNumber: '1020304054', road: 'bank-sms' }),
  client({ about: "a time-based code of the bank's own", documentNumber: '1020304055', road: 'bank-totp' }),
  client({ about: 'new terms at the sign-in', documentNumber: '1020304056', road: 'direct', terms: 'sign-in' }),
  client({ about: 'new terms before a code', documentNumber: '1020304057', road: 'provider-sms', terms: 'challenge' }),
  client({
    about: 'new terms on a remembered device',
    documentNumber: '1020304058',
    road: 'provider-sms',
    terms: 'device',
  }),
  client({
    about: 'a passport with letters',
    documentName: 'Pasaporte',
    letter: 'P',
    documentNumber: 'AB123456',
    road: 'direct',
    accounts: [account('3001', 'EMMA LINDQVIST')],
  }),
  client({ about: 'no investment accounts', documentNumber: '1020304060', road: 'direct', accounts: null }),
  client({
    about: 'transactions blocked',
    documentNumber: '1020304061',
    road: 'direct',
    accounts: [account('4001', 'MARTA LUCÍA GÓMEZ', small, 'BLOQUEADO')],
  }),
  client({
    about: "a client of the bank's, not of this app",
    documentNumber: '1020304062',
    road: 'direct',
    profile: 'BANCO',
  }),
  client({ about: 'refused: has to call the bank', documentNumber: '1020304063', road: 'direct', refusal: 'QOR00052' }),
  client({
    about: 'refused: signed in on another device',
    documentNumber: '1020304064',
    road: 'direct',
    refusal: 'QOR00054',
  }),
  client({ about: 'refused: kind of document', documentNumber: '1020304065', road: 'direct', refusal: 'QOR00084' }),
  client({ about: 'no log-in yet: registers first', documentNumber: '1020304080', password: '', road: 'register' }),
  client({
    about: 'a company without a log-in',
    documentName: 'NIT',
    letter: 'N',
    documentNumber: '800654321',
    username: 'N8006543218',
    password: '',
    road: 'register',
    accounts: [account('6001', 'TRANSPORTES DEL VALLE LTDA')],
  }),
  client({ about: 'refused: needs a new password', documentNumber: '1020304066', road: 'provider-new-password' }),
];

/** The code that every second factor takes. */
export const CODE = '123456';

/** Where the bank reaches its clients, as much of it as it shows. */
export const REACHED = { phone: '+57******4321', email: 'c*****e@correo.example' };
