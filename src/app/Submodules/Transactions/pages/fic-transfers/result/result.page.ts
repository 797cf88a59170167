import { Component, inject } from '@angular/core';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { arrivalOf } from '@shared/utils/models/transactions/verdict';

/** The last step of a transfer: how it ended, and when it shows. */
@Component({
  selector: 'app-result',
  standalone: false,
  template: `
    @let date = arrival | day;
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
          : 'transactions.result.REPEAT_TEXT'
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
  protected readonly arrival = arrivalOf(this.result?.answer ?? {});
  protected readonly portfolio = constants.endpoints.consolidated;
}
