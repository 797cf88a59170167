import { Component, computed } from '@angular/core';
import { groupFigures, MarketPage } from '@commons/components/market-frame/market-page';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { FuturesContract } from '../../components/derivates/detailed-position.component';

interface DerivativesDetailedPosition {
  responseFutures?: { data?: FuturesContract[] | null };
}

/** The client's futures. */
@Component({
  selector: 'app-derivate',
  standalone: false,
  template: `
    <app-market-frame [page]="this">
      @if (list(); as contracts) {
        <app-derivate-position [dataPosition]="contracts" />
      }
    </app-market-frame>
  `,
})
export class DerivatePage extends MarketPage<DerivativesDetailedPosition> {
  protected override readonly marketName = constants.config.markets.names.DERIVATIVES;
  override readonly tabsInfo = [{ labelCode: 'derivates.config.labels.FUTURES', value: 'position', text: '' }];

  protected override readonly list = computed(() => this.dataMarket()?.responseFutures?.data);

  override readonly figures = computed(() =>
    groupFigures(this.dataBasicMarket(), {
      balance: 'derivates.config.labels.CASH_WARRANTY',
      share: 'derivates.config.labels.SHARE',
    }),
  );

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(this.positionService.getDetailDerivates<DerivativesDetailedPosition>(query));
  }
}
