import { Component, inject } from '@angular/core';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';

/** The last step of a recomposition: how it ended. */
@Component({
  selector: 'app-recomposition-result',
  standalone: false,
  template: `
    <app-outcome
      idButton="btn_back_portfolio"
      [title]="'transactions.fpv.labels.recomposition.steps.FOURTH' | translate"
      [state]="state"
      [heading]="
        (state === 'done'
          ? 'transactions.fpv.labels.recomposition.result.SUCESS_TITLE'
          : 'transactions.fpv.labels.recomposition.result.ERROR_TITLE'
        ) | translate
      "
      [text]="state === 'refused' ? ('transactions.result.REPEAT_TEXT' | translate) : ''"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="'transactions.fpv.labels.recomposition.result.BACK' | translate"
      [route]="route"
    />
  `,
})
export class ResultPage {
  protected readonly state = inject(RecompositionService).getResultTransaction()?.state;
  protected readonly route = constants.endpoints.consolidated;
}
