import { Component, inject } from '@angular/core';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';

/** The last step of a recomposition: how it ended. */
@Component({
  selector: 'app-recomposition-result',
  standalone: false,
  template: `
    @let labels = 'transactions.fpv.labels.recomposition.';
    <app-outcome
      idButton="btn_back_portfolio"
      [title]="labels + 'steps.FOURTH' | translate"
      [state]="state"
      [heading]="labels + (state === 'done' ? 'result.SUCESS_TITLE' : 'result.ERROR_TITLE') | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [button]="labels + 'result.BACK' | translate"
      [route]="route"
    />
  `,
})
export class ResultPage {
  protected readonly state = inject(RecompositionService).getResultTransaction()?.state;
  protected readonly route = constants.endpoints.consolidated;
}
