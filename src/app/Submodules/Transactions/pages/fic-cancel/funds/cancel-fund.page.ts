/*
 * Lists the funds with the amount that can be cancelled in each, and opens the sheet of charges
 * for the one tapped. The base class supplies the funds, the query and the retry. The choice is
 * kept in CancelService, which the sheet and the later steps share.
 */
import { Component, inject } from '@angular/core';
import { ModalService } from '@shared/services/modal/modal.service';
import { CancelService } from '@shared/services/transactions/cancel.service';
import { constants } from '@shared/utils/config/constants';
import { FundTransactionFic } from '@shared/utils/models/transactions/fund-transaction-fic';
import type { FicFund } from '@shared/utils/models/transactions/records';
import { ModalCancelDataComponent } from './modal-cancel-data.component';

/** The first step of a cancellation: in which fund the charge is. */
@Component({
  selector: 'app-cancel-fund',
  standalone: false,
  template: `
    <app-flow-step
      ids="cancelationsFIC"
      [heading]="'transactions.steps.FUND' | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [flow]="cancel"
      [step]="1"
      [compactFrom]="240"
      [retry]="hasFailed() && getData"
      (goBack)="onBack()"
    >
      <p from>{{ 'transactions.fic.labels.cancel.FROM' | translate }}</p>
      @if (funds().length) {
        <h2>{{ 'transactions.fic.labels.funds.CHOOSE' | translate }}</h2>
        <div class="list">
          @for (fund of funds(); track fund.vchPortfolioCode) {
            <app-fund-card
              [id]="'cancelationsFIC_Fund_' + fund.fund"
              [fund]="fund"
              [balance]="fund.totalCancellationAvailable"
              (selectFund)="onSelectFund(fund)"
            />
          }
        </div>
      }
      <ng-container ngProjectAs="[aside]">
        @if (query()?.consultationDate | day; as date) {
          <app-notice>
            <p>{{ 'Consolidated.config.DATA_DATE' | translate }} {{ date }}</p>
          </app-notice>
        }
      </ng-container>
    </app-flow-step>
  `,
})
export class CancelFundPage extends FundTransactionFic {
  /**
   * Opens the sheet above this page, so the list of funds stays in place behind it.
   */
  private readonly modals = inject(ModalService);
  protected readonly cancel = inject(CancelService);
  /**
   * Not read in this class or its template; it tells the base class which transaction the page
   * belongs to.
   */
  protected readonly transactionType = constants.transactionType.CANCEL;

  /**
   * The fund is stored before the sheet opens, and is also given to the sheet as its parameter.
   * The sheet therefore shows the fund of its own tap, even if another tap has since replaced the
   * one in the service.
   */
  protected async onSelectFund(fund: FicFund): Promise<void> {
    this.cancel.onSelectFund(fund);
    await this.modals.openSheet(ModalCancelDataComponent, fund);
  }
}
