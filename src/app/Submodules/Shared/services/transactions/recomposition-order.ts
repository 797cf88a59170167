import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { judge, type Verdict } from '@shared/utils/models/transactions/verdict';
import type { Entry, Position, RecompositionAlternative } from './recomposition-rules';

/** A pension account whose money can be distributed anew. */
export interface RecompositionAccount {
  accountCode: string;
  accountName: string;
  totalBalance: number;
  availableBalance: number;
  /** Goes back to the bank as it came. */
  indicatorContributionMinimumBalance?: unknown;
  alternativesRecomposition?: RecompositionAlternative[] | null;
}

/** What a client chooses on the way to a new distribution. */
export interface RecompositionData {
  account: RecompositionAccount;
  /** What the later steps call it: its name, and its code where another of the accounts is called the same. */
  accountLabel: string;
  /** Which part of the balances, by its tax treatment, the account's figures are about. */
  balanceCodeType: CatalogueItem;
  /** The type that is all of it. */
  wholeBalance: CatalogueItem;
  /** Whether the client types percents or amounts. */
  format: CatalogueItem;
  entries: readonly Entry[];
  /** The portfolios whose money changes, as the bank has checked them. */
  changed: readonly Position[];
  order: RecompositionOrder;
  /** Until when an order counts as today's. */
  minorTime?: string;
}

type Data = Readonly<Partial<RecompositionData>>;

export interface RecompositionOrder {
  accountNumber: string;
  alternativesRecomposition: object[];
  balanceCodeType?: string;
  indicatorContributionMinimumBalance: unknown;
}

export const hasAccount = ({ account, balanceCodeType }: Data): boolean => !!account && !!balanceCodeType;

/** Whether the bank has checked an order for this account. */
export const hasOrder = ({ account, order }: Data): boolean => !!order && order.accountNumber === account?.accountCode;

export const isPercent = (format: CatalogueItem | null | undefined): boolean => format?.id === 'Porcentaje';

/** The type of balance that a recomposition begins with: all of it. */
export const defaultBalance = (types: readonly CatalogueItem[]): CatalogueItem | undefined => types[3] ?? types.at(-1);

/**
 * The order for the portfolios whose money changes, with the addresses of the prospectuses that the client has accepted.
 * Amounts that follow from percents are texts, except the largest. Here a share is one of the money that changes.
 */
export function toOrder(
  { account, balanceCodeType, format }: Data,
  changed: readonly Position[],
  brochures: Readonly<Record<string, string>> = {},
): RecompositionOrder {
  const total = changed.reduce((sum, { amount }) => sum + amount, 0);
  const largest = changed.findIndex(({ amount }) => changed.every((other) => other.amount <= amount));
  return {
    accountNumber: account!.accountCode,
    alternativesRecomposition: changed.map(({ alternative, amount }, index) => {
      const share = (amount / total) * 100;
      const urlBrochure = brochures[alternative.nombreAlternativaInversion];
      return {
        ...alternative,
        enable: true,
        valorRecomposicion: isPercent(format) && index !== largest ? String(amount / 100) : amount / 100,
        porcentajeRecomposicion: share,
        porcentajeParticipacion: share,
        ...(urlBrochure && { urlBrochure }),
      };
    }),
    balanceCodeType: balanceCodeType!.id,
    indicatorContributionMinimumBalance: account!.indicatorContributionMinimumBalance,
  };
}

/** Whether the bank shows the same money in both, and the same limits. */
export function hasSameFigures(one: RecompositionAccount, other: RecompositionAccount): boolean {
  const [before, after] = [one, other].map(({ totalBalance, availableBalance, alternativesRecomposition }) => [
    totalBalance,
    availableBalance,
    ...(alternativesRecomposition ?? []).flatMap((alternative) => [
      alternative.codigoAlternativaInversion,
      alternative.saldoTotalPesos,
      alternative.saldoNoDisponiblePesos,
      alternative.minimumAmount,
      alternative.enable,
    ]),
  ]);
  return before.length === after.length && before.every((figure, index) => figure === after[index]);
}

/** What the bank answers to an order. */
export interface RecompositionAnswer {
  statusValidationResponse?: { statusCode?: unknown };
}

/** How an order ended. An answer without a code leaves it open. */
export function judgeRecomposition(answer: RecompositionAnswer): Verdict {
  const code = answer.statusValidationResponse?.statusCode;
  return judge(answer, code == null ? 'unknown' : code === 0 ? 'done' : 'refused');
}
