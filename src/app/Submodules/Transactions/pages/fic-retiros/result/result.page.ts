import { Component, inject } from '@angular/core';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { arrivalOf } from '@shared/utils/models/transactions/verdict';

/** The last step of a withdrawal: how it ended, and when the money arrives. */
@Component({
  selector: 'app-withdrawals-succes',
  standalone: false,
  template: `
    @let arrival = date | day;
    <app-outcome
      idButton="withdrawalFIC_Button_BackPortfolio"
      [state]="result?.state"
      [heading]="
        (isDone ? 'transactions.fic.labels.withdraw.RESULT_SUCCESS' : 'transactions.fic.labels.withdraw.RESULT_FAILED')
          | translate
      "
      [text]="
        (isDone
          ? arrival
            ? 'transactions.fic.labels.withdraw.MESSAGE_SUCCESS'
            : 'transactions.fic.labels.withdraw.MESSAGE_UNDATED'
          : 'transactions.result.REPEAT_TEXT'
        ) | translate
      "
      [rows]="
        arrival
          ? [
              {
                label: 'transactions.fic.labels.funds.LABEL_DATE_EFFICIENCY' | translate,
                value: arrival,
                isMain: true,
              },
            ]
          : []
      "
      [button]="'transactions.result.BACK' | translate"
    />
  `,
})
export class TransactionFicConfirmPage {
  protected readonly result = inject(WithdrawalsService).getResultTransaction();
  protected readonly isDone = this.result?.state === 'done';
  protected readonly date = this.isDone ? arrivalOf(this.result?.answer ?? {}) : undefined;
}
