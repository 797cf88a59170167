import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { judge, type Verdict } from '@shared/utils/models/transactions/verdict';
import { plainLetters, titleCase } from '@shared/utils/texts';

type Data = Readonly<Partial<TypedAccount>>;

/** The choice "my own account" in the list of holders. */
export const OWN_ACCOUNT = 'CUENTA_PERSONAL';

/** Whether the holder is known, with the same document number twice. */
export function hasHolder({ holderType, accountHolder, documentsType, document, confirmDocument }: Data): boolean {
  return !!(holderType && accountHolder?.trim() && documentsType && document) && document === confirmDocument;
}

/** Whether nothing is missing for the registration. */
export function hasAccount(data: Data): boolean {
  const { banks, accountsType, accountNumber, confirmAccountNumber } = data;
  return hasHolder(data) && !!(banks && accountsType && accountNumber) && accountNumber === confirmAccountNumber;
}

/** The client's own document, from the name under which the client signs in: a letter and a number. */
export function clientDocument(username: string | null): { letter: string; number: string } {
  const letter = username?.charAt(0) ?? '';
  const number = username?.slice(1) ?? '';
  // The check digit of a tax number is no part of it here.
  return { letter, number: letter === 'N' ? number.slice(0, 9) : number };
}

/** The client's own name as the field for a holder takes it: letters from A to Z and spaces. */
export function holderName(name: string | null): string {
  return plainLetters(titleCase(name)).replace(/\s+/g, ' ').trim();
}

/** What the bank answers to an inscription: the number of the account. */
export interface InscriptionAnswer {
  id?: number;
}

/** Whether an account is inscribed. Only then it has a number. */
export const judgeInscription = (answer: InscriptionAnswer): Verdict => judge(answer, answer.id ? 'done' : 'refused');

/**
 * The account that joins the client's list. The funds and the pension fund tell the banks apart by different numbers. Money
 * goes to the client's own accounts unchecked: only with the client's document is an account one of them.
 */
export function registrationOrder(data: Data, bankNumber: 'id' | 'idUnity', username: string | null) {
  const { letter, number } = clientDocument(username);
  const isClient = data.documentsType!.strAbreviatura === letter && data.document === number;
  return {
    accountNumber: data.accountNumber,
    accountType: data.accountsType!.id,
    bank: data.banks![bankNumber],
    holder: data.holderType!.id === OWN_ACCOUNT && isClient,
    holderDocument: data.document,
    holderDocumentType: data.documentsType!.strAbreviatura,
    holderName: data.accountHolder!.trim(),
    recurrent: true,
  };
}
