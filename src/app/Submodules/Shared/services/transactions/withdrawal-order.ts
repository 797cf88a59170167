import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { appliNumberverification } from '@shared/utils/documents';
import { isExistAccount } from '@shared/utils/lists';
import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import type {
  DataTransaction,
  FicCharge,
  FicFund,
  FicRegisteredAccount,
} from '@shared/utils/models/transactions/records';
import { DONE, ONLY_INSCRIBED, type OrderAnswer } from '@shared/utils/models/transactions/verdict';

/** What a client chooses on the way to a withdrawal. The account is one from the client's list, or the typed one. */
export interface WithdrawalData extends DataTransaction {
  typed: TypedAccount;
  /** Whether the tax on financial movements applies; nothing where the bank didn't say. */
  isGmf?: boolean;
}

type Data = Readonly<Partial<WithdrawalData>>;

/** How much can be taken out of a charge. Where the fund names no minimum, any amount will do. */
export function withdrawalBounds({ minimumAmount, maximumAmountAllow }: FicFund, charge: FicCharge) {
  return {
    min: minimumAmount ?? 0,
    max: Math.min(charge.withdrawalAvailableValue, maximumAmountAllow ?? Infinity),
  };
}

/** Whether the charge is one of the fund's, and the amount can be taken out of it. */
export function hasAmount({ fund, charge, amount = 0 }: Data): boolean {
  const known = fund?.chargeFICS.find(({ chargeNumber }) => chargeNumber === charge?.chargeNumber);
  if (!fund || !known || known.bitCancelProcess) return false;
  const { min, max } = withdrawalBounds(fund, known);
  return amount > 0 && amount >= min && amount <= max;
}

/** Whether nothing is missing for the order. */
export function hasAccount(data: Data): boolean {
  return hasAmount(data) && !!data.destination && !!(data.accountBank ?? data.typed);
}

/** What the bank is asked to learn whether the tax applies. */
export interface GmfCheckQuery {
  typeId: string;
  numberId: string;
  codePortfolio: string;
  bankIdUnity: string;
}

/** Where the money shall go: to an account from the client's list, or else to the one in the form. */
export interface Choice {
  destination: CatalogueItem;
  account?: FicRegisteredAccount;
  typed: TypedAccount;
}

/** What follows from a choice. */
export type Decision =
  /** The account that was to join the client's list is on it already. */
  | { existing: FicRegisteredAccount }
  /** The bank has to say first whether the tax applies. */
  | { ask: GmfCheckQuery }
  /** On to the confirmation, with this. */
  | { data: Partial<WithdrawalData> }
  /** Nobody can be paid there. */
  | { isRefused: true };

/**
 * What a choice of the destination leads to: which account, with or without an inscription, taxed or not, which page.
 * `tax` is the bank's answer, once it was asked. An account from the list goes on without one, a typed one doesn't.
 */
export function decide(
  { destination, account, typed }: Choice,
  accounts: readonly FicRegisteredAccount[],
  codePortfolio: string,
  tax?: { data?: boolean | null },
): Decision {
  const existing = !account && typed.check && findRegistered(typed, accounts);
  if (existing) return { existing };
  if (!tax) {
    const { letter: typeId, number: numberId } = account ? ownerOf(account) : holderOf(typed);
    const bankIdUnity = account?.codeBank ?? typed.banks.idUnity!;
    return { ask: { typeId, numberId, codePortfolio, bankIdUnity } };
  }
  const isGmf = tax.data ?? undefined;
  if (!account && isGmf === undefined) return { isRefused: true };
  return { data: { destination, accountBank: account, typed, isGmf } };
}

function findRegistered(
  { accountsType, banks, accountNumber }: TypedAccount,
  accounts: readonly FicRegisteredAccount[],
) {
  const searched = { accountType: accountsType.id, name: banks.name, accountNumber };
  return accounts[isExistAccount(accounts, searched)];
}

/** The holder's document as the bank knows it: a tax number has its check digit. */
const documentOf = (letter: string, number: string) => ({ letter, number: appliNumberverification(number, letter) });
const holderOf = ({ documentsType, document }: TypedAccount) => documentOf(documentsType.strAbreviatura!, document);
const ownerOf = ({ titularDocumentTypeId, titularDocumentNumber }: FicRegisteredAccount) =>
  documentOf(titularDocumentTypeId, titularDocumentNumber);

/** The question whether money may go to an account that isn't the client's own. */
export function restrictiveListQuery({ accountBank, amount }: Data, accountVyk: string | null) {
  return {
    beneficiaryTypeId: accountBank!.titularDocumentTypeId,
    // Unlike everywhere else, without the check digit.
    beneficiaryNumberId: accountBank!.titularDocumentNumber,
    beneficiaryName: accountBank!.titularName,
    accountVyk,
    destinyUnityBank: accountBank!.codeBank,
    amount,
  };
}

/** The withdrawal to an account from the client's list. */
export function registeredOrder({ fund, charge, amount, accountBank, isGmf }: Data, accountVyk: string | null) {
  const account = accountBank!;
  return {
    charge: charge!.chargeNumber,
    payDetailIN: {
      codDestinyBank: account.codeBank,
      destinyAccount: account.consecutive,
      destinyAccountNumber: account.accountNumber,
      destinyAccountType: account.accountType,
      destinyCustomerType: account.titularDocumentTypeId,
      destinyCustomerNumber: account.titularDocumentNumber,
      intCustomerAccount: accountVyk,
      value: amount,
      fundAccount: fund!.fundAccount,
      gmf: isGmf,
    },
    portfolioCode: fund!.vchPortfolioCode,
    titularDocumentNumber: ownerOf(account).number,
    titularName: account.titularName,
  };
}

/** The withdrawal to a typed account, which may join the client's list with it. */
export function typedOrder({ fund, charge, amount, typed, isGmf }: Data, accountVyk: string | null) {
  const { accountsType, banks, accountNumber, check, accountCustomName } = typed!;
  // The phone's keyboard puts a blank behind each word.
  const accountHolder = typed!.accountHolder.trim();
  const { letter, number } = holderOf(typed!);
  return {
    inscriptionRequest: {
      accountNumber,
      accountType: accountsType.name!.toUpperCase(),
      bankDescription: banks.name,
      bank: banks.id,
      bankIdUnity: banks.idUnity,
      bankIdLess: banks.id,
      codePortfolio: fund!.vchPortfolioCode,
      holder: false,
      holderDocument: number,
      holderDocumentType: letter,
      recurrent: !!check,
      holderName: accountHolder,
      accountCustomName: accountCustomName?.trim() ?? '',
    },
    transactionWithdrawalRequest: {
      charge: charge!.chargeNumber,
      payDetailIN: {
        codDestinyBank: banks.idUnity,
        destinyAccountType: accountsType.name,
        intCustomerAccount: accountVyk,
        value: amount,
        fundAccount: fund!.fundAccount,
        gmf: isGmf,
      },
      portfolioCode: fund!.vchPortfolioCode,
      titularDocumentNumber: number,
      titularName: accountHolder,
    },
  };
}

/** Whether the typed account has joined the client's list; nothing where there is nothing to tell. */
export function isInscribed({ message }: OrderAnswer, isWanted: boolean): boolean | undefined {
  if (message === DONE[0] || message === ONLY_INSCRIBED) return true;
  const isRefused = message === DONE[1] || (isWanted && !!message && message !== DONE[2]);
  return isRefused ? false : undefined;
}
