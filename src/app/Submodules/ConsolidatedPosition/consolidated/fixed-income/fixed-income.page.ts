import { Component } from '@angular/core';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { FixedIncomeHolding } from '../../components/fixed-income/detailed-position.component';
import type { FixedIncomeWarrantyTitle } from '../../components/fixed-income/warranty-titles.component';
import { SecuritiesPage, type SecuritiesPosition } from '../securities-page';

type Position = SecuritiesPosition<FixedIncomeHolding, FixedIncomeWarrantyTitle>;

/** The client's fixed income: the titles, and those in warranty. */
@Component({
  selector: 'app-fixed-income',
  standalone: false,
  templateUrl: '../securities.html',
})
export class FixedIncomePage extends SecuritiesPage<Position> {
  protected override readonly marketName = constants.config.markets.names.FIXED;
  override readonly tabsInfo = [
    { labelCode: 'fixedincome.config.labels.tabs.LABEL_POSITION', value: 'position', text: '' },
    { labelCode: 'fixedincome.config.labels.tabs.LABEL_WARRANTIES', value: 'warranty', text: '' },
  ];
  protected readonly sums = {
    balance: 'fixedincome.config.labels.totals.MARKET_VALUE',
    price: 'fixedincome.config.labels.totals.PURCHASE_VALUE',
    warranties: 'fixedincome.config.labels.totals.WARRANTIES',
  };

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(this.positionService.getDetailInvestmentFundsFixedIncome<Position>(query));
  }
}
