import { Component, computed } from '@angular/core';
import { groupFigures, MarketPage, total } from '@commons/components/market-frame/market-page';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { FixedIncomeHolding } from '../../components/fixed-income/detailed-position.component';
import type { FixedIncomeWarrantyTitle } from '../../components/fixed-income/warranty-titles.component';

interface FixedIncomeDetailedPosition {
  position?: { data?: FixedIncomeHolding[] | null };
  warrantyTitles?: { data?: FixedIncomeWarrantyTitle[] | null };
  /** The first one explains the labels with an asterisk. */
  disclaimerTitles?: { data?: { nombre?: string }[] | null };
}

/** The client's fixed income: the titles, and those in warranty. */
@Component({
  selector: 'app-fixed-income',
  standalone: false,
  template: `
    <app-market-frame [page]="this">
      @if (tabSelected() === 'position') {
        @if (dataMarket()?.position?.data; as titles) {
          <app-detailed-position [dataPosition]="titles" />
          @if (dataMarket()?.disclaimerTitles?.data?.[0]?.nombre; as note) {
            <p class="quiet">*{{ note }}</p>
          }
        }
      } @else if (warranties(); as titles) {
        <app-warranty-titles [dataWarranties]="titles" />
      }
    </app-market-frame>
  `,
})
export class FixedIncomePage extends MarketPage<FixedIncomeDetailedPosition> {
  protected override readonly marketName = constants.config.markets.names.FIXED;
  override readonly tabsInfo = [
    { labelCode: 'fixedincome.config.labels.tabs.LABEL_POSITION', value: 'position', text: '' },
    { labelCode: 'fixedincome.config.labels.tabs.LABEL_WARRANTIES', value: 'warranty', text: '' },
  ];
  protected readonly warranties = computed(() => this.dataMarket()?.warrantyTitles?.data);
  protected override readonly list = computed(() =>
    this.tabSelected() === 'position' ? this.dataMarket()?.position?.data : this.warranties(),
  );

  override readonly figures = computed(() => {
    if (this.tabSelected() === 'position') {
      return groupFigures(this.dataBasicMarket(), {
        balance: 'fixedincome.config.labels.totals.MARKET_VALUE',
        share: 'Consolidated.config.labels.SHARE',
        price: 'fixedincome.config.labels.totals.PURCHASE_VALUE',
      });
    }
    const value = total(this.warranties()?.map(({ valorMercado }) => valorMercado));
    return [{ value, label: 'fixedincome.config.labels.totals.WARRANTIES' }];
  });

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(this.positionService.getDetailInvestmentFundsFixedIncome<FixedIncomeDetailedPosition>(query));
  }
}
