import { Component } from '@angular/core';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { VariableIncomeHolding } from '../../components/variable-income/detailed-position.component';
import type { VariableIncomeWarrantyTitle } from '../../components/variable-income/warranty-titles.component';
import { SecuritiesPage, type SecuritiesPosition } from '../securities-page';

type Position = SecuritiesPosition<VariableIncomeHolding, VariableIncomeWarrantyTitle>;

/** The client's shares, and those in warranty. */
@Component({
  selector: 'app-variable-income',
  standalone: false,
  templateUrl: '../securities.html',
})
export class VariableIncomePage extends SecuritiesPage<Position> {
  protected override readonly marketName = constants.config.markets.names.VARIABLE;
  override readonly tabsInfo = [
    { labelCode: 'variableincome.config.labels.tabs.LABEL_POSITION', value: 'position', text: '' },
    { labelCode: 'variableincome.config.labels.tabs.LABEL_WARRANTIES', value: 'warranty', text: '' },
  ];
  protected readonly sums = {
    balance: 'variableincome.config.labels.totals.MARKET_VALUE',
    price: 'variableincome.config.labels.totals.PURCHASE_VALUE',
    warranties: 'variableincome.config.labels.totals.LABEL_MARKET_VALUE',
  };

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(this.positionService.getDetailInvestmentFundsVariableIncome<Position>(query));
  }
}
