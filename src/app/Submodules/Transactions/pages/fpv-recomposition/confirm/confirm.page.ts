import { Component, inject } from '@angular/core';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import { sentenceCase } from '@shared/utils/texts';

/** The third step of a recomposition: what is about to change, and the tap that changes it. */
@Component({
  selector: 'app-recomposition-confirm',
  standalone: false,
  templateUrl: './confirm.page.html',
})
export class ConfirmPage {
  protected readonly flow = inject(RecompositionService);
  protected readonly data = this.flow.getDataTransaction();
  /** The part of the balances that the figures are about; nothing where they are about all. */
  protected readonly part = this.readPart();
  protected readonly hour = closingHour(this.data.minorTime);

  protected readonly goBack = (): void => this.flow.goToBack(constants.endpoints.transactions.fpv.recomposition.detail);

  protected readonly onContinue = (): Promise<void> => this.flow.saveRecomposition();

  private readPart(): string {
    const { balanceCodeType, wholeBalance } = this.data;
    return balanceCodeType!.id === wholeBalance!.id ? '' : sentenceCase(balanceCodeType!.name);
  }
}
