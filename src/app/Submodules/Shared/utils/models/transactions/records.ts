import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';

/** A charge ("encargo") of a fund, with what a client may do with its money. */
export interface FicCharge {
  chargeNumber: string;
  amount: number;
  totalAmount: number;
  withdrawalAvailableValue: number;
  cancellationAvailableValue: number;
  /** What has to stay in the charge. */
  balanceBlockPermanence: number;
  /** Money is on its way into the charge. */
  bitAdditionProcess: boolean;
  /** The charge is being closed. */
  bitCancelProcess: boolean;
}

/** A collective fund as the bank offers it for one kind of transaction. */
export interface FicFund {
  fund: string;
  fundAccount: string;
  fundFather: string;
  fundType: string;
  vchPortfolioCode: string;
  /** The smallest amount of a transaction. */
  minimumAmount?: number | null;
  /** Until when a transaction counts as today's, such as "4:00 pm". */
  closingTime?: string | null;
  effectivenessDate?: string | null;
  /** The banks to which the fund pays without the tax on financial movements. */
  bankEntities?: (string | number)[] | null;
  totalAmount: number;
  totalWithdrawalAvailable: number;
  totalCancellationAvailable: number;
  profitabilityFICS?: { last30Days?: number } | null;
  chargeFICS: FicCharge[];
  /** The most that may be withdrawn in a day, which the bank says once for all funds. */
  maximumAmountAllow?: number | null;
}

/** A fund that the client could enter. Yields and risk are shown as the bank writes them. */
export interface FicOpeningFund {
  vchPortfolioCode: string;
  fundName: string;
  fatherFund: string;
  fundAccount: string;
  minimumAmount?: number | null;
  profitabilityLastYear?: string | number;
  profitabilityLastMonth?: string | number;
  risk?: string;
  unitValue?: number;
  fundValue?: number;
  closingTime?: string | null;
}

/** The client's funds for one kind of transaction. */
export interface FicChargeQuery {
  consultationDate?: string;
  /** The most that may be withdrawn in a day through the app. */
  maximumAmount?: number | null;
  chargeQueryFICResponse?: { data?: FicFund[] | null };
}

/** A bank account that the client has inscribed for payouts. */
export interface FicRegisteredAccount {
  consecutive: number;
  accountNumber: string;
  accountType: string;
  /** The bank's name. */
  name: string;
  codeBank: string;
  /** Whether it is the client's own. */
  isTitular: boolean;
  titularName: string;
  titularDocumentType: string;
  titularDocumentTypeId: string;
  titularDocumentNumber: string;
}

/** A bank account that the client has inscribed for payouts from the pension fund. */
export interface FpvRegisteredAccount {
  titular?: string | null;
  /** The bank's name. */
  nombre: string;
  tipoCuenta: string;
  numeroCuenta: string;
  accountNumber?: string;
  accountNumberUnity?: string;
  accountType?: string;
  codeBank: string;
  heinsohnBank?: string;
  /** "Si" for the client's own. */
  esClienteTitular: string;
  tipoDocumentoTitularCuenta: string;
  numeroDocumentoTitularCuenta: string;
  titularDocumentNumber?: string;
  titularName?: string;
}

/** A list of bank accounts; `null` says that the client has none. */
export interface AccountBanks<A> {
  accountBankResponse?: { data?: A[] | null };
}

/** The two ways to be paid: to an account from the client's list, or to one that is typed for this payout. */
export const DESTINATION = { registered: 'MEDIO_RETIRO_001', typed: 'MEDIO_RETIRO_002' } as const;

/** What a client chooses on the way to a payout from a fund. */
export interface DataTransaction {
  fund: FicFund;
  charge: FicCharge;
  amount: number;
  destination: CatalogueItem;
  /** The account from the client's list. */
  accountBank: FicRegisteredAccount;
}
