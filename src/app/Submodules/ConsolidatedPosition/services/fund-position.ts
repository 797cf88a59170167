/** What the bank tells of the client's collective funds. */
export interface FicPositionReply {
  informationFunds?: { data?: FicPositionFund[] | null };
}

/** A collective fund in which the client holds units. Shares and rates are percentages. */
export interface FicPositionFund {
  fund: string;
  fundType?: string;
  totalAmount: number;
  percentage: number;
  unitValue: number;
  totalAmountMarketValue?: number | null;
  profitabilityInvestmentFund?: Partial<Record<FundRate, number | null>> | null;
  chargeInvestmentFunds?: FicPositionCharge[] | null;
}

/** The fund's yields of the last 30, 180 and 365 days and of the year to date. */
export type FundRate = `${'efectiva' | 'nominal'}${'UltMes' | 'Ult6Mes' | 'Ult12Mes' | 'ACorrido'}`;

/** One of the client's charges in a fund. */
export interface FicPositionCharge {
  chargeNumber: string | number;
  marketValue?: number | null;
  unitValue: number;
  unitesNumber: number;
  amount: number;
  dateExpiration?: string | number | null;
}
