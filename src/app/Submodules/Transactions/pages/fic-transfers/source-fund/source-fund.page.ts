import { Component, computed, inject } from '@angular/core';
import { sourceFunds } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { FundTransactionFic } from '@shared/utils/models/transactions/fund-transaction-fic';

/** The second step of a transfer: from which fund. */
@Component({
  selector: 'app-source-fund',
  standalone: false,
  template: `
    <app-flow-step
      class="wide"
      ids="transfer"
      [heading]="'transactions.fic.labels.transfers.wizard.SOURCE_FUND' | translate"
      [back]="'transactions.fic.labels.transfers.wizard.TARGET_FUND' | translate"
      [flow]="transfers"
      [step]="2"
      [compactFrom]="210"
      [retry]="hasFailed() && getData"
      (goBack)="goBack()"
    >
      <div>
        <h2>{{ 'transactions.fic.labels.transfers.sourceFund.TITLE' | translate }}</h2>
        <p>{{ 'transactions.fic.labels.transfers.sourceFund.SUBTITLE' | translate }}</p>
      </div>
      <div class="list">
        @for (fund of sources(); track fund.vchPortfolioCode) {
          <app-fund-with
            [fund]="fund"
            [reason]="fund.chargeFICS.length ? '' : ('transactions.fic.labels.transfers.sourceFund.EMPTY' | translate)"
            (selectFund)="transfers.setDataSelectOrigen(fund)"
          />
        } @empty {
          @if (query()) {
            <app-notice>
              <p>{{ 'transactions.fic.labels.transfers.sourceFund.NONE' | translate }}</p>
            </app-notice>
          }
        }
      </div>
      <app-summary-transfers ngProjectAs="[actions]" />
    </app-flow-step>
  `,
})
export class SourceFundPage extends FundTransactionFic {
  protected readonly transfers = inject(TransfersService);
  protected readonly transactionType = constants.transactionType.TRANSFER_WITHDRAWS;
  protected override readonly mayHaveNone = true;
  private readonly target = this.transfers.getDataTransaction().target!;
  protected readonly sources = computed(() => sourceFunds(this.funds(), this.target));

  protected readonly goBack = (): void => this.transfers.goToBack(this.transfers.home);
}
