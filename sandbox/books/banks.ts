import type { Payee } from './ledger.ts';

/** Other banks. Their numbers are those of the payment network, which are the back end's with a "10" before them. */
const names: Record<string, string> = {
  '10': 'Banco del Pacífico Sur',
  '11': 'Banco del Tolima',
  '12': 'Banco del Quindío',
  '13': 'Banco del Norte',
  '14': 'Banco de Oriente y Arauca',
  '15': 'Banco de Antioquia y Caldas',
  '16': 'Banco de la Costa',
  '17': 'Banco de los Llanos',
  '18': 'Banco del Magdalena',
  '19': 'Banco Cordillera',
  '20': 'Banco del Huila',
  '21': 'Banco Santa Rosalía',
  '22': 'Banco Tequendama Digital',
  '23': 'Banco de la Sabana',
  '24': 'Caja de Ahorros de Boyacá',
  '25': 'Corporación Financiera del Caribe',
  '26': 'Financiera Los Nevados',
  '27': 'Financiera Río Claro',
  '28': 'Banco Monserrate',
  '29': 'Banco San Agustín',
  '30': 'Banco Villa del Rosario',
  '51': 'Cooperativa Los Andes',
};

/** The one bank that takes single payments and no inscriptions. */
export const WITHOUT_INSCRIPTIONS = '51';

/** The one bank that takes inscriptions and no money of the pension fund. */
export const WITHOUT_PENSIONS = '26';

export const banks = Object.entries(names).map(([idUnity, name]) => ({
  id: `10${idUnity}`,
  idUnity,
  // The pension fund has numbers of its own for them; one of them it knows by the number of the payment network.
  idHeinsohn: idUnity === WITHOUT_INSCRIPTIONS ? '' : `0${idUnity}`,
  name,
}));

/** No bank has accounts with fewer digits. */
export const isAccountNumber = (number: string): boolean => number.length >= 6;

export interface Holder {
  letter: string;
  document: string;
  name: string;
}

/** A bank account that a client has inscribed for payouts. */
export interface RegisteredAccount extends Payee {
  consecutive: number;
  bankCode: string;
  holder: Holder;
  isOwn: boolean;
  /** Inscribed for a single payment: not on the client's list. */
  isPassing?: boolean;
  /** The one account of a client from and to which money moves without the tax on it. */
  isTaxFree: boolean;
}

/** Holders with whom nobody may do business. */
export const listedDocuments = ['79000666'];

/** The accounts that a demo account starts with: two of the client's own, none, or those of others. */
export function openRegistered(kind: 'own' | 'none' | 'others', owner: Holder): RegisteredAccount[] {
  const account = (consecutive: number, bankCode: string, holder = owner, isTaxFree = false): RegisteredAccount => ({
    consecutive,
    bankCode,
    bank: names[bankCode]!,
    number: `${bankCode}700${consecutive}`,
    type: consecutive % 2 ? 'Ahorros' : 'Corriente',
    holder,
    isOwn: holder === owner,
    isTaxFree,
  });
  if (kind === 'none') return [];
  if (kind === 'own') return [account(4101, '23', owner, true), account(4102, '10')];
  return [
    account(4103, '16', { letter: 'C', document: '52111222', name: 'Rosa Elena Quintero' }),
    account(4104, '28', { letter: 'N', document: '901234567', name: 'Transportes del Café S.A.S.' }),
    account(4105, '18', { letter: 'C', document: listedDocuments[0]!, name: 'Aníbal Cárdenas Rey' }),
  ];
}

const WEIGHTS = [3, 7, 13, 17, 19, 23, 29, 37, 41];

/** A document number as the bank keeps it. A tax number has to come with its check digit; nothing if that is wrong. */
export function bareDocument(letter: string, number: string): string | undefined {
  if (letter !== 'N') return number;
  const digits = [...number.slice(0, -1)].reverse().map(Number);
  const rest = digits.reduce((total, digit, index) => total + digit * WEIGHTS[index]!, 0) % 11;
  const check = rest < 2 ? rest : 11 - rest;
  return number.length === 10 && number.endsWith(String(check)) ? number.slice(0, -1) : undefined;
}
