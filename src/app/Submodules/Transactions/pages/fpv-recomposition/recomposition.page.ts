import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ScrollService } from '@shared/services/scroll/scroll.service';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';
import { AdditionTransaction, wizardSteps } from '@shared/utils/models/transactions/addition-transaction';

const { home, detail, confirm, result } = constants.endpoints.transactions.fpv.recomposition;

/** The shell around the steps of a recomposition. */
@Component({
  selector: 'app-recomposition',
  standalone: false,
  template: `<router-outlet />`,
})
export class RecompositionPage extends AdditionTransaction {
  protected readonly flow = inject(RecompositionService);
  protected readonly endpointsInvalid = [result];
  readonly steps = wizardSteps([
    ['transactions.fpv.labels.recomposition.steps.FIRST', home],
    ['transactions.fpv.labels.recomposition.steps.SECOND', detail],
    ['transactions.steps.CONFIRM', confirm],
    ['transactions.fpv.labels.recomposition.steps.FOURTH', result],
  ]);

  // Nobody calls what follows.

  /** How far the client is with the distribution. */
  readonly summaryData = toSignal(this.flow.fixSummaryCard);
  /** Whether that has to stay in sight at the top. */
  readonly fixSummaryCard = toSignal(inject(ScrollService).getFixElement(), { initialValue: false });
}
