/*
 * Turns the outcome kept by the cancellation service into a heading, a text and an arrival date.
 * Everything is read once when the page is built, and a missing outcome is shown as a failure.
 */
import { Component, inject } from '@angular/core';
import type { CancelOutcome } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import { arrivalOf } from '@shared/utils/models/transactions/verdict';

/** The last step of a cancellation: how it ended, and when the money arrives. */
@Component({
  selector: 'app-cancel-result',
  standalone: false,
  template: `
    @let date = arrival | day;
    @let text =
      result?.isErrorList
        ? 'transactions.fic.labels.cancel.result.LISTED_TEXT'
        : result?.state !== 'done'
          ? 'transactions.result.REPEAT_TEXT'
          : date
            ? 'transactions.fic.labels.cancel.result.SUCCESS_TEXT'
            : 'transactions.fic.labels.cancel.result.UNDATED_TEXT';
    <app-outcome
      idButton="cancelation_Button_BackPortfolio"
      [state]="result?.state"
      [heading]="heading | translate"
      [text]="text | translate: { date }"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.result.BACK' | translate"
      [hasContact]="!!result?.isErrorList"
    />
  `,
})
export class CancelResultPage {
  protected readonly result = inject(CancelService).getResultTransaction() as CancelOutcome | undefined;
  /**
   * The empty object stands in when there is no outcome or no answer, so arrivalOf gets an object
   * in both cases.
   */
  protected readonly arrival = arrivalOf(this.result?.answer ?? {});
  /**
   * isErrorList is tested first, so it wins over any state, here and in the template's text. A
   * state of 'done' without a date keeps the success heading but takes the undated text.
   */
  protected readonly heading = this.result?.isErrorList
    ? 'transactions.fic.labels.cancel.result.LISTED'
    : this.result?.state === 'done'
      ? 'transactions.fic.labels.cancel.result.SUCCESS'
      : 'transactions.fic.labels.cancel.result.FAILED';
}
