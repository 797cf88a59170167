import { Component, computed } from '@angular/core';
import { groupFigures, MarketPage, total } from '@commons/components/market-frame/market-page';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { VariableIncomeHolding } from '../../components/variable-income/detailed-position.component';
import type { VariableIncomeWarrantyTitle } from '../../components/variable-income/warranty-titles.component';

interface VariableIncomeDetailedPosition {
  position?: { data?: VariableIncomeHolding[] | null };
  warrantyTitles?: { data?: VariableIncomeWarrantyTitle[] | null };
  /** The first one explains the labels with an asterisk. */
  disclaimerTitles?: { data?: { nombre?: string }[] | null };
}

/** The client's shares, and those in warranty. */
@Component({
  selector: 'app-variable-income',
  standalone: false,
  template: `
    <app-market-frame [page]="this">
      @if (tabSelected() === 'position') {
        @if (dataMarket()?.position?.data; as shares) {
          <app-detailed-position [dataPosition]="shares" />
          @if (dataMarket()?.disclaimerTitles?.data?.[0]?.nombre; as note) {
            <p class="quiet">*{{ note }}</p>
          }
        }
      } @else if (warranties(); as shares) {
        <app-warranty-titles [dataWarranties]="shares" />
      }
    </app-market-frame>
  `,
})
export class VariableIncomePage extends MarketPage<VariableIncomeDetailedPosition> {
  protected override readonly marketName = constants.config.markets.names.VARIABLE;
  override readonly tabsInfo = [
    { labelCode: 'variableincome.config.labels.tabs.LABEL_POSITION', value: 'position', text: '' },
    { labelCode: 'variableincome.config.labels.tabs.LABEL_WARRANTIES', value: 'warranty', text: '' },
  ];
  protected readonly warranties = computed(() => this.dataMarket()?.warrantyTitles?.data);
  protected override readonly list = computed(() =>
    this.tabSelected() === 'position' ? this.dataMarket()?.position?.data : this.warranties(),
  );

  override readonly figures = computed(() => {
    if (this.tabSelected() === 'position') {
      return groupFigures(this.dataBasicMarket(), {
        balance: 'variableincome.config.labels.totals.MARKET_VALUE',
        share: 'Consolidated.config.labels.SHARE',
        price: 'variableincome.config.labels.totals.PURCHASE_VALUE',
      });
    }
    const value = total(this.warranties()?.map(({ valorMercado }) => valorMercado));
    return [{ value, label: 'variableincome.config.labels.totals.LABEL_MARKET_VALUE' }];
  });

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(this.positionService.getDetailInvestmentFundsVariableIncome<VariableIncomeDetailedPosition>(query));
  }
}
