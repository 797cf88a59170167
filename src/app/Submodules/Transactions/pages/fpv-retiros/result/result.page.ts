/*
 * Reads the outcome of the withdrawal from WithdrawfpvService once, while the page is being
 * created, and derives from it what the template shows. On a mobile device the outcome is also
 * reported to the monitoring, once for each time the page is created.
 */
import { Component, inject } from '@angular/core';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { firstArrival } from '@shared/services/transactions/pension-withdrawal-order';
import { WithdrawfpvService } from '@shared/services/transactions/withdrawfpv.service';

/** The last step of a withdrawal from the pension fund: how it ended, and when the money of each portfolio arrives. */
@Component({
  selector: 'app-result',
  standalone: false,
  templateUrl: './result.page.html',
})
export class ResultPage {
  private readonly monitoring = inject(DynatraceInformationService);
  protected readonly flow = inject(WithdrawfpvService);
  private readonly data = this.flow.getDataTransaction();
  /**
   * Without a liquidation the empty object spares the fields below a check for undefined.
   */
  private readonly claim = this.data.responseLiquidation ?? {};
  protected readonly state = this.flow.getResultTransaction()?.state;
  protected readonly isDone = this.state === 'done';
  /**
   * A state other than done gives an empty list, even if the liquidation names portfolios.
   */
  protected readonly portfolios = this.isDone ? (this.claim.alternativesClaimLiquidation ?? []) : [];
  protected readonly hasDate = !!firstArrival(this.claim);

  constructor() {
    // A page opened without a stored result has no state and reports nothing.
    if (this.state && this.monitoring.isMobileDevice()) this.report();
  }

  private report(): void {
    // A success sends two actions, the type and then the status with its amount; each other state
    // is sent as failed.
    if (this.isDone) {
      this.monitoring.enterAction('withdrawal type', [this.data.type?.name, 'type', 'string']);
      const amount = this.monitoring.getAmmount();
      this.monitoring.enterAction(
        'successful withdrawal',
        ['successful', 'status', 'string'],
        [amount, 'amount', 'float'],
      );
    } else this.monitoring.enterAction('failed withdrawal', ['failed', 'status', 'string']);
  }
}
