/*
 * Shows the market value of the repos, their share of the portfolio and a paged list of the
 * operations. The value is worked out here from the operations handed in, whereas the share comes
 * from a request that the constructor starts. Value and list therefore don't wait for that
 * request.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { total } from '@commons/components/market-frame/market-page';
import { PositionService } from '@shared/services/position/position.service';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';
import type { RepoOperation } from '../components/operations/repos-fund.component';

/** The repos and simultaneous operations page by page, below what they come to. */
@Component({
  selector: 'app-repos',
  standalone: false,
  template: `
    <app-figure [value]="marketValue()" [label]="'fixedincome.config.labels.totals.LABEL_MARKET_VALUE' | translate" />
    @if (group(); as operations) {
      <app-figure
        [value]="operations.porcentajePortafolio | figure: 'percent' : ' %'"
        [label]="'Consolidated.config.labels.SHARE' | translate"
        [isSecond]="true"
      />
    }
    <app-card-list
      heading="fixedincome.config.labels.EMITTERS"
      sortBy="mnemonic"
      [isPaged]="true"
      [items]="dataRepos()"
    >
      <ng-template let-fund><app-repos-fund [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class ReposComponent {
  readonly dataRepos = input.required<RepoOperation[]>();
  /**
   * Built from the warrantyValue of the operations, and worked out anew when the input gets
   * another list.
   */
  protected readonly marketValue = computed(() => total(this.dataRepos().map(({ warrantyValue }) => warrantyValue)));
  protected readonly group = signal<ProductGroup | undefined>(undefined);

  constructor() {
    // A failed request leaves group undefined: the share is left out and the rest of the view
    // stays as it is.
    inject(PositionService)
      .getDataBasicMarket(constants.config.markets.names.OPERATIONS)
      .then((group) => this.group.set(group))
      .catch(() => undefined);
  }
}
