import { Component, inject } from '@angular/core';
import type { TransferAnswer } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';

/** The last step of a transfer: how it ended, and when it shows. */
@Component({
  selector: 'app-result',
  standalone: false,
  template: `
    @let labels = 'transactions.fic.labels.transfers.result.';
    @let date = answer?.operacionResponseDestino?.FechaCumplimiento | day;
    <app-outcome
      idButton="btn_back_portfolio"
      [state]="result?.state"
      [heading]="labels + (isDone ? 'LABEL_RESULT_TRANSFER' : 'LABEL_RESULT_TRANSFER_DENIED') | translate"
      [text]="
        labels + (isDone ? (date ? 'MESSAGE_DATE' : 'MESSAGE_UNDATED') : 'LABEL_RESULT_MESSAGE_DENIEND')
          | translate: { date }
      "
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="labels + 'BUTTON' | translate"
      [route]="portfolio"
    />
  `,
})
export class ResultPage {
  protected readonly result = inject(TransfersService).getResultTransaction();
  protected readonly isDone = this.result?.state === 'done';
  protected readonly answer = this.result?.answer as TransferAnswer | undefined;
  protected readonly portfolio = constants.endpoints.consolidated;
}
