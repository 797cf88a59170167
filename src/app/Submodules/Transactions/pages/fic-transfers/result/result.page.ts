import { Component, inject } from '@angular/core';
import type { TransferAnswer } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';

/** The last step of a transfer: how it ended, and when it shows. */
@Component({
  selector: 'app-result',
  standalone: false,
  template: `
    @let date = answer?.operacionResponseDestino?.FechaCumplimiento | day;
    <app-outcome
      idButton="btn_back_portfolio"
      [state]="result?.state"
      [heading]="
        (isDone
          ? 'transactions.fic.labels.transfers.result.LABEL_RESULT_TRANSFER'
          : 'transactions.fic.labels.transfers.result.LABEL_RESULT_TRANSFER_DENIED'
        ) | translate
      "
      [text]="
        (isDone
          ? date
            ? 'transactions.fic.labels.transfers.result.MESSAGE_DATE'
            : 'transactions.fic.labels.transfers.result.MESSAGE_UNDATED'
          : 'transactions.fic.labels.transfers.result.LABEL_RESULT_MESSAGE_DENIEND'
        ) | translate: { date }
      "
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.fic.labels.transfers.result.BUTTON' | translate"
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
