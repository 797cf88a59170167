import { Component, computed, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { isTransferable, transferMinimum } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { followControl } from '@shared/utils/follow-control';
import type { FicCharge } from '@shared/utils/models/transactions/records';
import { titleCase } from '@shared/utils/texts';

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
  protected readonly formats = constants.config.formats;

  /** The charge from which the money goes, and the amount that stands there. */
  protected readonly chosen = signal<FicCharge | undefined>(undefined);
  protected readonly amount = new FormControl<number | null>(null);
  private readonly typed = followControl(signal(this.amount), ({ value }) => value as number | null, null);
  /** The charges of which all the money shall go. Each one keeps its tick while another one is chosen. */
  private readonly ticked = signal<readonly (FicCharge | undefined)[]>([]);
  protected readonly isWhole = computed(() => this.ticked().includes(this.chosen()));
  protected readonly total = computed(() => this.typed() ?? 0);
  protected readonly isReady = computed(() => {
    const charge = this.chosen();
    return !!charge && isTransferable(this.total(), charge, this.isWhole() ? 0 : this.minimum);
  });

  protected selectCharge(charge: FicCharge): void {
    this.chosen.set(charge);
    this.fill();
  }

  protected onCheck(isWhole: boolean): void {
    const others = this.ticked().filter((charge) => charge !== this.chosen());
    this.ticked.set(isWhole ? [...others, this.chosen()] : others);
    this.fill();
  }

  protected readonly goBack = (): void => this.transfers.goToBack(this.transfers.home);
  protected readonly onContinue = () => this.transfers.verifyTransfer(this.chosen()!, this.total());

  /** Another charge, or another tick, begins with its own amount. */
  private fill(): void {
    const value = this.isWhole() ? this.chosen()!.cancellationAvailableValue : null;
    this.amount.reset({ value, disabled: this.isWhole() });
  }
}
