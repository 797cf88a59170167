import { Component, inject } from '@angular/core';
import type { TransferAnswer } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';

/** The bank finds a transfer not feasible, and says why. Nothing was sent. */
@Component({
  selector: 'app-factible',
  standalone: false,
  template: `
    <app-outcome
      idButton="btn_back_portfolio"
      [title]="'transactions.fic.labels.transfers.wizard.SOURCE_FUND' | translate"
      [step]="2"
      [steps]="4"
      [state]="result?.state"
      [heading]="'transactions.fic.labels.transfers.result.LABEL_RESULT_TRANSFER_DENIED' | translate"
      [text]="answer?.respuesta ?? ''"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.fic.labels.transfers.result.BUTTON' | translate"
      [route]="portfolio"
    />
  `,
})
export class FactiblePage {
  protected readonly result = inject(TransfersService).getResultTransaction();
  protected readonly answer = this.result?.answer as TransferAnswer | undefined;
  protected readonly portfolio = constants.endpoints.consolidated;
}
