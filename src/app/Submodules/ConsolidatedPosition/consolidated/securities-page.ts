import { computed, Directive } from '@angular/core';
import { groupFigures, MarketPage, total } from '@commons/components/market-frame/market-page';

/** What the bank answers about both. */
export interface SecuritiesPosition<Holding, Warranty> {
  position?: { data?: Holding[] | null };
  warrantyTitles?: { data?: Warranty[] | null };
  /** The first one explains the labels with an asterisk. */
  disclaimerTitles?: { data?: { nombre?: string }[] | null };
}

/** Base of the pages of fixed and variable income: the titles, and those in warranty. `securities.html` shows them. */
@Directive()
export abstract class SecuritiesPage<
  Position extends SecuritiesPosition<unknown, { valorMercado: number }>,
> extends MarketPage<Position> {
  /** The language keys of the sums: of all that is held, of its price, and of the titles in warranty. */
  protected abstract readonly sums: Record<'balance' | 'price' | 'warranties', string>;
  private readonly warranties = computed(() => this.dataMarket()?.warrantyTitles?.data);
  protected override readonly list = computed(() =>
    this.tabSelected() === 'position' ? this.dataMarket()?.position?.data : this.warranties(),
  );

  override readonly figures = computed(() => {
    const { balance, price, warranties } = this.sums;
    if (this.tabSelected() === 'position') {
      return groupFigures(this.dataBasicMarket(), { balance, price, share: 'Consolidated.config.labels.SHARE' });
    }
    return [{ value: total(this.warranties()?.map(({ valorMercado }) => valorMercado)), label: warranties }];
  });
}
