/*
 * Gives the pages of a fund transfer a router outlet to appear in, and adds the transfer's service
 * and its ordered wizard steps to what the base class brings.
 */
import { Component, inject } from '@angular/core';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { AdditionTransaction, wizardSteps } from '@shared/utils/models/transactions/addition-transaction';

const { home, sourceFund, confirm, result } = constants.endpoints.transactions.fic.transfers;

/** The shell around the steps of a transfer. */
@Component({
  selector: 'app-transfers',
  standalone: false,
  template: `<router-outlet />`,
})
export class TransfersPage extends AdditionTransaction {
  protected readonly flow = inject(TransfersService);
  protected readonly endpointsInvalid = [result];
  /**
   * Each pair joins a translation key to the endpoint of its step. The order is that of the
   * wizard: target, source, confirmation, result.
   */
  readonly steps = wizardSteps([
    ['transactions.fic.labels.transfers.wizard.TARGET_FUND', home],
    ['transactions.fic.labels.transfers.wizard.SOURCE_FUND', sourceFund],
    ['transactions.steps.CONFIRM', confirm],
    ['transactions.result.TITLE', result],
  ]);
}
