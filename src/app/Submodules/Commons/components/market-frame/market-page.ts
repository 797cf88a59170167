import { computed, Directive, linkedSignal, Signal } from '@angular/core';
import type { ProductGroup } from '@shared/services/position/records';
import { PositionMarket } from '@shared/utils/models/position-market-simple';
import { toNumber } from '@shared/utils/pipes/figures.pipe';
import { convertCaseWhithConnector } from '@shared/utils/texts';
import { amount, rate } from '../detail-card/card-rows';
import type { SegmentTab } from '../tabbar/tabbar';

const money = amount('currency');

/** A figure in the header of a market's page. */
export interface MarketFigure {
  value: string;
  /** The language key of its label. */
  label: string;
  /** Whether the client has gained or lost; absent where the figure doesn't say. */
  isGain?: boolean;
}

/** Base of the market pages: one answer of the bank, shown in tabs, each with figures of its own in the header. */
@Directive()
export abstract class MarketPage<T> extends PositionMarket<T> {
  /** The first one is open when the client comes. */
  abstract readonly tabsInfo: SegmentTab[];
  readonly tabSelected = linkedSignal(() => this.tabsInfo[0].value);
  /** What the selected tab lists. */
  protected abstract readonly list: Signal<unknown[] | null | undefined>;
  /** The answer has come without the list of this tab, which is no empty one. */
  readonly lacksList = computed(() => !!this.dataMarket() && !Array.isArray(this.list()));
  /** Those of the selected tab, the main one first. */
  abstract readonly figures: Signal<MarketFigure[]>;

  get titleHeader(): string {
    return convertCaseWhithConnector(this.marketName);
  }

  onSelectTab(tab: string): void {
    this.tabSelected.set(tab);
  }
}

/** What the position says of a whole market. Where its price is known too, the balance says whether it has gained. */
export function groupFigures(
  group: ProductGroup | undefined,
  labels: { balance: string; share: string; price?: string },
): MarketFigure[] {
  if (!group) return [];
  const { saldoActual, valorTotal } = group;
  const price = labels.price && valorTotal != null ? [{ value: money(valorTotal), label: labels.price }] : [];
  const isGain = price.length > 0 ? Number(saldoActual) > Number(valorTotal) : undefined;
  return [{ value: money(saldoActual), label: labels.balance, isGain }, shareFigure(group, labels.share), ...price];
}

/** A market's share of all that the client holds. */
export function shareFigure({ porcentajePortafolio }: ProductGroup, label: string): MarketFigure {
  return { value: rate('percent')(porcentajePortafolio), label };
}

/** The sum of a column; blank without a list or when a value is missing, because no other sum would be true. */
export function total(values: (number | null | undefined)[] | undefined): string {
  // A number may come as a text, which "+" would join to the others.
  return amount('amounts')(values?.reduce<number>((sum, value) => sum + (toNumber(value) ?? NaN), 0));
}
