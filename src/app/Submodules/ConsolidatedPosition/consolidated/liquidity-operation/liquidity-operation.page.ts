import { Component, computed } from '@angular/core';
import { MarketFigure, MarketPage, shareFigure, total } from '@commons/components/market-frame/market-page';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type { RepoOperation } from '../../components/operations/repos-fund.component';
import type { TtvOperation } from '../../components/operations/ttvs.component';

interface LiquidityOperationsDetailedPosition {
  reposAndSimultaneous?: { data?: RepoOperation[] | null };
  ttvs?: { data?: TtvOperation[] | null };
}

/** The client's repos and simultaneous operations, and the temporary transfers of securities. */
@Component({
  selector: 'app-liquidity-operation',
  standalone: false,
  template: `
    <app-market-frame [page]="this">
      @if (tabSelected() === 'repos') {
        @if (repos(); as operations) {
          <app-card-list heading="liquidityoperation.config.labels.funds.LABEL_MNEMONIC" [items]="operations">
            <ng-template let-fund><app-repos-fund [fund]="fund" /></ng-template>
          </app-card-list>
        }
      } @else if (ttvs(); as operations) {
        <app-ttvs [dataTTVs]="operations" />
      }
    </app-market-frame>
  `,
})
export class LiquidityOperationPage extends MarketPage<LiquidityOperationsDetailedPosition> {
  protected override readonly marketName = constants.config.markets.names.OPERATIONS;
  /** Here the bar waits until the first operations are gone. */
  override readonly compactFrom = 428;
  override readonly tabsInfo = [
    { labelCode: 'liquidityoperation.config.labels.tabs.LABEL_POSITION', value: 'repos', text: '' },
    { labelCode: 'liquidityoperation.config.labels.tabs.LABEL_WARRANTIES', value: 'ttvs', text: '' },
  ];
  protected readonly repos = computed(() => this.dataMarket()?.reposAndSimultaneous?.data);
  protected readonly ttvs = computed(() => this.dataMarket()?.ttvs?.data);
  protected override readonly list = computed(() => (this.tabSelected() === 'repos' ? this.repos() : this.ttvs()));

  override readonly figures = computed((): MarketFigure[] => {
    if (!this.dataMarket()) return [];
    if (this.tabSelected() === 'ttvs') {
      // The bank tells no totals of the transfers: they are known only when there are none.
      const value = this.ttvs()?.length === 0 ? total([]) : '';
      return [
        { value, label: 'liquidityoperation.config.labels.totals.LABEL_TTVS_OUT' },
        { value, label: 'liquidityoperation.config.labels.totals.LABEL_TTVS_IN' },
      ];
    }
    const group = this.dataBasicMarket();
    return [
      {
        value: total(this.repos()?.map(({ warrantyValue }) => warrantyValue)),
        label: 'fixedincome.config.labels.totals.LABEL_MARKET_VALUE',
      },
      ...(group ? [shareFigure(group, 'liquidityoperation.config.labels.totals.SHARE')] : []),
    ];
  });

  protected override ask(query: DetailedPositionQuery) {
    return answerOf(
      this.positionService.getDetailInvestmentFundsLiquidityOperations<LiquidityOperationsDetailedPosition>(query),
    );
  }
}
