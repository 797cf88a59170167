/** A collective fund with what happened in its charges. */
export interface FicMovementsFund {
  fundName: string;
  charges: FicMovementsCharge[] | null;
}

export interface FicMovementsCharge {
  chargeId: string | number;
  additionsTotal: number;
  withdrawalsTotal: number;
  periodPerformance: number;
  periodRetefuente: number;
  movementsCharges: FicChargeMovement[] | null;
}

export interface FicChargeMovement {
  date: string;
  transaction: string;
  detail?: string;
  value: number;
  unitValue: number;
  unitsNumber: number;
}

export interface PendingFicMovement {
  /** The `chargeId` of its charge. */
  charge: string | number;
  date: string;
  transaction: string;
  value: number;
  fund: string;
  status: string;
  effectiveDate: string;
}

export interface FpvMovement {
  /** The code of its account. */
  numeroCuenta: string | number;
  /** The name of its portfolio, or a text around it. */
  alternativa: string | null;
  fechaMovimiento: string;
  operacion: string;
  valorMovimiento: number;
  valorRetencion: number;
}

/** An operation of the pension fund that the bank has taken and not yet settled. */
export interface PendingFpvMovement {
  requestDate: string;
  /** The day on which a recomposition takes effect. */
  applicationDate: string;
  operationType?: string;
  description: string;
  value: number;
  status: string;
  detailAccount?: PendingFpvAccount | null;
  /** What it does in each portfolio. */
  detailList?: PendingFpvDetail[] | null;
}

/** The account in the fund, and the bank account to which the money goes. */
export interface PendingFpvAccount {
  accountName: string;
  accountCode: string | number;
  nameFinancialEntity: string;
  bankAccountNumber: string;
  typeBankAccount: string;
}

export interface PendingFpvDetail {
  alternativeName: string;
  grossValue: number;
  netValue: number;
  status: string;
  effectiveDate: string;
  /** The portfolio's balance and share after a recomposition. */
  valueRecompose: number;
  percentageRecompose: number;
}

/** A movement of a security: fixed income, variable income and liquidity operations come in the same form. */
export interface SecurityMovement {
  fechaLiquidacion: string;
  fechaCumplimiento: string;
  nroDocumento: string | number;
  tipoOperacion: string;
  nemotecnico: string;
  nominal: number;
  tasaNegociacion: number;
  /** Of variable income only. */
  precioNegociacion?: number;
  valor: number;
  comision: number;
  iva: number;
  reteFte: number;
  valorNeto: number;
}

export interface DerivativeTransaction {
  nroFolio: string | number;
  fechaOperacion: string;
  tipoOperacion: string;
  nemotecnico: string;
  cantidad: number;
  precioCompra: number;
  comision: number;
  totalOperacion: number;
  fechaVencimiento: string;
}

export interface DerivativeDailyValuation {
  fecha: string;
  contrato: string;
  tipo: string;
  numero_Contrato: string | number;
  precio_Inicial: number;
  precio_Cierre: number;
  liquidacion_Diaria: number;
}

export interface ForeignExchangeMovement {
  moneda: string;
  tipoOperacion: string;
  fechaNegociacion: string;
  fechaCumplimiento: string;
  tasaDivisaDolar: number;
  tasaPesoDolar: number;
  cantidadDivisa: number;
  cantidadDolar: number;
  valorBruto: number;
  ocobros: number;
  iva: number;
  valorNeto: number;
}

export interface PortfolioMovement {
  fecha: string;
  tipoOperacion: string;
  detalle: string;
  valor: number;
  gmf: number;
  retencion: number;
  reteica: number;
  valorNeto: number;
}
