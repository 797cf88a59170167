import { Component, computed, inject } from '@angular/core';
import { isTransferable, transferMinimum } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { titleCase } from '@shared/utils/texts';
import { SourceAmount } from './source-amount';

/** Still the second step of a transfer: how much, from which charge of the fund. */
@Component({
  selector: 'app-source-fund-origen',
  standalone: false,
  templateUrl: './source-fund-origen.page.html',
})
export class SourceFundOrigenPage {
  protected readonly transfers = inject(TransfersService);
  private readonly data = this.transfers.getDataTransaction();
  protected readonly fund = this.data.sourceFund!;
  protected readonly name = titleCase(this.fund.fund);
  protected readonly minimum = transferMinimum(this.data);

  protected readonly source = new SourceAmount();
  protected readonly isReady = computed(() => {
    const charge = this.source.charge();
    return !!charge && isTransferable(this.source.total(), charge, this.source.isWhole() ? 0 : this.minimum);
  });

  protected readonly goBack = (): void => this.transfers.goToBack(this.transfers.home);
  protected readonly onContinue = () => this.transfers.verifyTransfer(this.source.charge()!, this.source.total());
}
