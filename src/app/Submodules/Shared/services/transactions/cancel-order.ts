import { environment } from '@env/environment';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { appliNumberverification } from '@shared/utils/documents';
import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { DataTransaction, DESTINATION, FicCharge, FicFund } from '@shared/utils/models/transactions/records';
import type { Outcome } from '@shared/utils/models/transactions/transactions-fic';
import type { OrderAnswer } from '@shared/utils/models/transactions/verdict';

/** What a client chooses on the way to the cancellation of a charge. */
export interface CancelData extends Omit<DataTransaction, 'amount'> {
  /** The account that was typed, and the number under which the bank has inscribed it. */
  typed: TypedAccount;
  consecutive: number;
}

type Data = Readonly<Partial<CancelData>>;

/** What keeps a charge from being cancelled. */
export const isBlocked = ({ bitAdditionProcess, bitCancelProcess }: FicCharge): boolean =>
  bitAdditionProcess || bitCancelProcess;

/** Whether the charge is one of the fund's, and can be cancelled. An empty one can. */
export function hasCharge({ fund, charge }: Data): boolean {
  const known = fund?.chargeFICS.find(({ chargeNumber }) => chargeNumber === charge?.chargeNumber);
  return !!known && !isBlocked(known);
}

/** Whether nothing is missing for the order. */
export function hasDestination(data: Data): boolean {
  const { destination, accountBank, consecutive } = data;
  return hasCharge(data) && !!destination && !!(isTyped(destination) ? consecutive : accountBank);
}

/** Whether the money goes to an account that was typed for it. */
export const isTyped = ({ id }: CatalogueItem): boolean => id !== DESTINATION.registered;

/** The one way to be paid that a client has: the bank's first, or without accounts on the list the one without a list. */
export function wayToBePaid(destinations: readonly CatalogueItem[], hasAccounts: boolean): CatalogueItem {
  return (!hasAccounts && destinations.find(isTyped)) || destinations[0];
}

/** Whether the tax on financial movements applies: to typed accounts, and to banks without an agreement with the fund. */
export function isTaxed({ fund, destination, accountBank }: Data): boolean {
  const banks = fund?.bankEntities ?? [];
  return isTyped(destination!) || (banks.length > 0 && !banks.map(String).includes(String(accountBank?.codeBank)));
}

/** The holder's document as the bank knows it: a tax number has its check digit. */
const documentOf = ({ document, documentsType }: TypedAccount) =>
  appliNumberverification(document, documentsType.strAbreviatura!);
/** The phone's keyboard puts a blank behind each word. */
const nameOf = ({ accountHolder }: TypedAccount) => accountHolder.trim();

/** The question whether the holder of a typed account may be paid. */
export function restrictiveListQuery(typed: TypedAccount, accountVyk: string | null) {
  return {
    company: 'Comisionista',
    application: 'Portal Transaccional',
    transactionId: environment.RESTRICTIVE_LIST_ID,
    // Unlike everywhere else, without the check digit.
    clientDocumentId: typed.document,
    clientName: nameOf(typed),
    loteId: '1',
    accountVyk,
  };
}

/** The inscription of a typed account, for this one payout. */
export function inscription(typed: TypedAccount, fund: FicFund) {
  return {
    accountNumber: typed.accountNumber,
    accountType: typed.accountsType.id,
    bank: typed.banks.id,
    bankIdUnity: typed.banks.idUnity,
    codePortfolio: fund.vchPortfolioCode,
    holder: false,
    holderDocument: documentOf(typed),
    holderDocumentType: typed.documentsType.strAbreviatura,
    holderName: nameOf(typed),
    recurrent: false,
  };
}

/** The cancellation that a client confirms. */
export function cancellationOrder(data: Data, accountVyk: string | null) {
  const { fund, charge, destination, accountBank, typed, consecutive } = data;
  const isToTyped = isTyped(destination!);
  return {
    charge: charge!.chargeNumber,
    payDetailIN: {
      codDestinyBank: isToTyped ? typed!.banks.idUnity : accountBank!.codeBank,
      destinyAccount: isToTyped ? consecutive : accountBank!.consecutive,
      fundAccount: fund!.fundAccount,
      gmf: isTaxed(data),
      intCustomerAccount: accountVyk,
      // The bank pays out what can be cancelled, which the client sees, and wants to hear the charge's balance.
      value: charge!.amount,
    },
    portfolioCode: fund!.vchPortfolioCode,
    ...(isToTyped && { titularDocumentNumber: documentOf(typed!), titularName: nameOf(typed!) }),
  };
}

/** How the client's way to a cancellation ended. */
export interface CancelOutcome extends Outcome<OrderAnswer> {
  /** The holder of the typed account can't be paid: nothing was sent. */
  isErrorList?: boolean;
}
