import { sum } from './amounts.ts';
import type { Day } from './days.ts';
import type { Fund } from './market.ts';

/*
 * What one account holds. Every amount is in cents, whole, and written once: all that the bank says about an account
 * is worked out from here.
 */

/** Money that operations move; the ledger says how it got there. */
export interface Pot {
  amount: number;
}

/** A client's own part of a fund. */
export interface Charge extends Pot {
  number: string;
  expires: Day;
}

export interface FundHolding {
  fund: Fund;
  charges: Charge[];
}

/** One portfolio of a pension account; its balance lies in three parts that are taxed differently. */
export interface PensionPortfolio {
  name: string;
  exempt: Pot;
  retained: Pot;
  free: Pot;
}

export interface PensionAccount {
  productCode: string;
  product: string;
  code: string;
  name: string;
  portfolios: PensionPortfolio[];
}

export interface FixedTitle {
  issuer: string;
  mnemonic: string;
  nominal: number;
  /** The yearly rate that is printed on the title. */
  rate: number;
  purchaseRate: number;
  marketRate: number;
  paid: number;
  value: number;
  /** The day of its last movement. */
  moved: Day;
  bought?: Day;
  issued?: Day;
  matures?: Day;
  /** Why the title can't be sold; then it counts as a warranty. */
  blocked?: string;
}

export interface Share {
  issuer: string;
  mnemonic: string;
  quantity: number;
  price: number;
  value: number;
  paid: number;
  moved: Day;
  blocked?: string;
}

export interface Contract {
  name: string;
  opened: Day;
  expires: Day;
  quantity: number;
  buys: boolean;
  price: number;
  value: number;
}

/** A repo, a simultaneous operation or a temporary transfer of securities. */
export interface LiquidityOperation {
  mnemonic: string;
  type: string;
  quantity: number;
  value: number;
  interests: number;
  rate: number;
  starts: Day;
  days: number;
}

export interface Holdings {
  funds: FundHolding[];
  fixed: FixedTitle[];
  pensions: PensionAccount[];
  shares: Share[];
  /** Money that no product holds. */
  cash: Pot;
  /** Money that backs the futures, also while there is no open contract. */
  margin: number;
  contracts: Contract[];
  currencies: (Pot & { code: string })[];
  /** Money that backs other operations. */
  warranties: number;
  repos: LiquidityOperation[];
  transfers: LiquidityOperation[];
}

const together = (pots: Pot[]) => sum(pots.map(({ amount }) => amount));
export const fundAmount = ({ charges }: FundHolding): number => together(charges);

/** The number of a charge: the account, the place of its fund and its own place in that fund, both counted from 0. */
export const chargeNumber = (account: string, fund: number, charge: number): string =>
  `${account}${String(fund + 1).padStart(2, '0')}${charge + 1}`;
/** The fund that a charge is a part of. */
export const fundOf = ({ funds }: Holdings, charge: string): Fund | undefined =>
  funds.find(({ charges }) => charges.some(({ number }) => number === charge))?.fund;
/** Without the funds whose last charge the client has closed. */
export const withMoney = (funds: FundHolding[]): FundHolding[] => funds.filter((fund) => fundAmount(fund) > 0);
export const portfolioAmount = ({ exempt, retained, free }: PensionPortfolio): number =>
  together([exempt, retained, free]);
export const pensionAmount = ({ portfolios }: PensionAccount): number => sum(portfolios.map(portfolioAmount));

/** One row of the consolidated position. */
export interface Group {
  name: string;
  /** What it is worth today. */
  value: number;
  /** What was paid for it, where the bank knows. */
  paid: number;
  quantity: number;
}

/** What the account holds of each family; a family without anything is left out. */
export function groups(holdings: Holdings): Group[] {
  const { funds, fixed, pensions, shares, cash, margin, contracts, currencies, warranties, repos, transfers } =
    holdings;
  const worth = (items: { value: number }[]) => sum(items.map(({ value }) => value));
  const group = (name: string, value: number, quantity: number, paid = value): Group => ({
    name,
    value,
    paid,
    quantity,
  });
  const paid = (items: { paid: number }[]) => sum(items.map((item) => item.paid));
  const operations = [...repos, ...transfers];
  return [
    group('FONDOS DE INVERSIÓN COLECTIVA', sum(funds.map(fundAmount)), withMoney(funds).length),
    group('RENTA FIJA', worth(fixed), fixed.length, paid(fixed)),
    group(
      'FONDO PENSIONES VOLUNTARIAS',
      sum(pensions.map(pensionAmount)),
      new Set(pensions.map(({ productCode }) => productCode)).size,
    ),
    group('RENTA VARIABLE', worth(shares), shares.length, paid(shares)),
    group('CARTERA DISPONIBLE', cash.amount, 0),
    group('DERIVADOS', margin, contracts.length),
    group('DIVISAS', together(currencies), currencies.length),
    group('GARANTÍAS EN EFECTIVO', warranties, 0),
    group('OPERACIONES DE LIQUIDEZ', worth(operations), operations.length),
  ].filter(({ value }) => value > 0);
}
