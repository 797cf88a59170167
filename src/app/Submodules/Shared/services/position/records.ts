/** One of the client's investment accounts, with its adviser. */
export interface VykAccount extends AsesorData {
  vykAccount: string;
  /** "ACTIVO", "BLOQUEADO" or "INACTIVO". */
  statusCustomer?: string;
  partyName: string;
  name: string;
  lastName?: string;
}

export interface AsesorData {
  extAssessor?: string;
  mailAssessor?: string;
  phoneAssessor?: string;
}

/** A product group of the consolidated position. */
export interface ProductGroup {
  /** The group's name, one of `constants.config.markets.names`. */
  producto: string;
  saldoActual: number;
  porcentajePortafolio: number;
  cantidad: number | string;
  valorTotal?: number;
}

export interface ConsolidatedPosition {
  vykAccounts: VykAccount[] | null;
  totalAmount: number;
  aptAccount?: unknown;
  paAccount?: unknown;
  risk: string;
  customerProductsInformation: ProductGroup[] | null;
}
