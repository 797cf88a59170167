import { readDate } from '@shared/utils/dates';
import { appliNumberverification } from '@shared/utils/documents';
import { isCompany, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import type { FpvRegisteredAccount } from '@shared/utils/models/transactions/records';
import { judge, type Verdict } from '@shared/utils/models/transactions/verdict';
import { isEqualsText } from '@shared/utils/texts';
import type { CatalogueItem } from '../catalogue/catalogue.service';
import { ChosenPortfolio, FpvWithdrawalAlternative, isWholeType } from './pension-withdrawal-rules';

/** A pension account, seen by one type of withdrawal and, once it is known, by one pay day. */
export interface FpvWithdrawalAccount {
  accountCode: string;
  accountName: string;
  totalBalance: number;
  availableBalance: number;
  alternatives?: FpvWithdrawalAlternative[] | null;
}

/** What one portfolio pays, what is withheld of it, and when the money arrives. */
export interface FpvLiquidatedAlternative {
  name: string;
  liquidatedGrossValue: number;
  liquidatedNetValue: number;
  retentionLiquidatedContingent: number;
  retentionLiquidatedPerformance: number;
  paymentDate?: string | null;
}

/** A withdrawal as the bank has worked it out, or why it refuses to. */
export interface ClaimLiquidation {
  claimNumber?: number | string | null;
  alternativesClaimLiquidation?: FpvLiquidatedAlternative[] | null;
  error?: { message?: string } | null;
}

/** What a client chooses on the way to a withdrawal. The account is one from the client's list, or the typed one. */
export interface PensionWithdrawalData {
  account: FpvWithdrawalAccount;
  /** What the later steps call it: its name, and its code where another of the accounts is called the same. */
  accountLabel: string;
  /** Has a tax benefit. */
  isExempt: boolean;
  /** The most that may be withdrawn in a day. */
  maximum?: number | null;
  type: CatalogueItem;
  payDay: CatalogueItem;
  /** Which contributions are used up first. */
  mechanism: CatalogueItem;
  chosen: readonly ChosenPortfolio[];
  amount: number;
  destination: CatalogueItem;
  accountBank: FpvRegisteredAccount;
  typed: TypedAccount;
  responseLiquidation: ClaimLiquidation;
}

type Data = Readonly<Partial<PensionWithdrawalData>>;

export const hasAccount = ({ account }: Data): boolean => !!account;
export const hasAmounts = (data: Data): boolean => hasAccount(data) && !!data.chosen?.length;
/** Whether the bank has worked out just what was chosen. */
export const hasClaim = (data: Data): boolean => hasAmounts(data) && !!data.responseLiquidation;

const alternativesOf = ({ chosen, type }: Data) =>
  chosen!.map(({ portfolio: { id, name }, amount }) => ({
    id,
    name,
    withdrawalValue: amount,
    flagCancelAlternative: isWholeType(type!) ? 1 : 0,
  }));

/** The question what a withdrawal would pay. */
export function liquidationOrder(data: Data) {
  const { account, accountBank, amount, type, mechanism, payDay } = data;
  return {
    accountNumber: account!.accountCode,
    alternativesWithdrawal: alternativesOf(data),
    titularDocumentNumber: accountBank?.titularDocumentNumber,
    titularName: accountBank?.titularName,
    totalValueWithdrawal: amount,
    withdrawalType: type!.id,
    mechanismDepletion: mechanism!.id,
    payDay: payDay!.id,
  };
}

/** Whether there is something to pay. Without a word on what arrives, a claim is not for the client to confirm. */
export function judgeLiquidation(claim: ClaimLiquidation): Verdict {
  const { claimNumber, error } = claim;
  if (error?.message) return 'refused';
  const portfolios = claim.alternativesClaimLiquidation ?? [];
  const isPlain = portfolios.length > 0 && portfolios.every(({ liquidatedNetValue }) => liquidatedNetValue != null);
  return judge(claim, claimNumber != null && isPlain ? 'done' : 'unknown');
}

/** Gives up what the bank has worked out. */
export function cancelOrder({ accountBank, typed, chosen }: Data) {
  return {
    accountBankDestinyNumber: accountBank ? accountBank.accountNumberUnity : typed?.accountNumber,
    numberRequestPayment: chosen![0].portfolio.paymentDay,
  };
}

/** What both ways to be paid have in common. */
const claimOf = ({ account, amount, payDay, responseLiquidation }: Data) => ({
  accountNumber: account!.accountCode,
  claimNumber: responseLiquidation!.claimNumber,
  totalWithdrawal: amount,
  payDay: payDay!.id,
});

/** The payment to an account from the client's list. */
export function registeredPayment(data: Data) {
  const account = data.accountBank!;
  // Some accounts were registered without their holder's name.
  const holder = account.titular ?? '';
  const [firstName, ...lastNames] = holder.split(' ');
  return {
    accountBankDestinyCode: account.heinsohnBank,
    accountBankDestinyNumber: account.numeroCuenta,
    accountBankDestinyType: (account.tipoCuenta || account.accountType)?.toUpperCase(),
    ...claimOf(data),
    accountThirdPartyBusinessName: holder,
    accountThirdPartyFirstName: firstName,
    accountThirdPartySecundName: '',
    accountThirdPartyFirstLastName: lastNames.join(' '),
    accountThirdPartySecundLastName: '',
    accountThirdPartyIdentificationType: account.tipoDocumentoTitularCuenta,
    accountThirdPartyIdentificationNumber: account.numeroDocumentoTitularCuenta,
    alternativesWithdrawal: alternativesOf(data),
  };
}

/** The payment to a typed account, which may join the client's list with it. `username` is the client's own document. */
export function typedPayment(data: Data, username: string | null) {
  const { documentsType, document, accountHolder, lastName, banks, accountsType, accountNumber, ...rest } = data.typed!;
  const letter = documentsType.strAbreviatura!;
  const number = appliNumberverification(document, letter);
  // The bank wants a last name of everybody: a company's is a blank.
  const lastNames = isCompany(documentsType) ? ' ' : lastName?.trim();
  const names = accountHolder.trim();
  return {
    inscriptionAccount: {
      bank: banks.id,
      bankDescription: banks.name,
      holder: isEqualsText(username, letter + number),
      recurrent: true,
      inscription: !!rest.check,
      accountCustomName: rest.accountCustomName?.trim() ?? '',
    },
    confirmClaimPayment: {
      accountBankDestinyCode: banks.idHeinsohn || banks.id,
      accountBankDestinyNumber: accountNumber,
      accountBankDestinyType: accountsType.id?.toUpperCase(),
      ...claimOf(data),
      accountThirdPartyBusinessName: `${names} ${lastNames}`,
      accountThirdPartyFirstName: names,
      accountThirdPartySecondName: '',
      accountThirdPartyFirstLastName: lastNames,
      accountThirdPartySecondLastName: '',
      accountThirdPartyIdentificationType: letter,
      accountThirdPartyIdentificationNumber: number,
    },
  };
}

interface PaymentResult {
  operationSuccess?: boolean;
  inscriptionSuccess?: boolean;
  message?: string;
}

/** What the bank answers to a payment. About one to a typed account it tells in `data`. */
export interface PaymentAnswer extends PaymentResult {
  data?: PaymentResult | null;
  error?: unknown;
}

/** The payment is made, but its account has not joined the client's list. */
const NOT_INSCRIBED = 'QOR00080';

export function judgePayment(answer: PaymentAnswer, isTyped: boolean): Verdict {
  const { operationSuccess, data } = answer;
  const isSuccess = isTyped ? data?.operationSuccess : operationSuccess;
  if (isSuccess === true) return judge(answer, 'done');
  return judge(answer, isSuccess === false ? 'refused' : 'unknown');
}

/** Whether the typed account has joined the client's list; nothing where the bank doesn't say. */
export function hasJoined({ data }: PaymentAnswer): boolean | undefined {
  return data?.message === NOT_INSCRIBED ? false : data?.inscriptionSuccess;
}

/** When the first money arrives; nothing where the bank doesn't say. */
export function firstArrival({ alternativesClaimLiquidation }: ClaimLiquidation): Date | undefined {
  const days = (alternativesClaimLiquidation ?? []).map(({ paymentDate }) => readDate(paymentDate)?.getTime());
  const known = days.filter((day) => day !== undefined);
  return known.length ? new Date(Math.min(...known)) : undefined;
}
