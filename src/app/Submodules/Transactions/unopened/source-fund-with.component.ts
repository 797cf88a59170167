import { Component, computed, inject, input, model, output } from '@angular/core';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import type { FicFund } from '@shared/utils/models/transactions/records';
import { SourceAmount } from '../pages/fic-transfers/source-fund-origen/source-amount';

/** A fund from which money can go. Opened, it also takes the amount, from one of its charges. */
@Component({
  selector: 'app-source-fund-with',
  standalone: false,
  template: `
    <app-fund-with [fund]="fund()" [reason]="reason()" (selectFund)="onToggle()" />
    @if (isOpenCard()) {
      <app-source-charges [charges]="fund().chargeFICS" [source]="source" [minAmount]="minAmmount()" />
    }
  `,
  host: { class: 'list' },
})
export class SourceFundWithComponent {
  private readonly target = inject(TransfersService).getDataTransaction().target;

  readonly fund = input.required<FicFund>();
  /** Why the fund can't be chosen. */
  readonly reason = input('');
  readonly isOpenCard = model(false);
  /** The client has opened the card. */
  readonly openCard = output<void>();
  protected readonly source = new SourceAmount();
  /** A fund that opens has a smallest first amount of its own. */
  protected readonly minAmmount = computed(() => {
    const isOpening = !!this.target && !this.target.charge;
    return (isOpening ? this.target : this.fund()).minimumAmount ?? 0;
  });

  protected onToggle(): void {
    this.isOpenCard.update((isOpen) => !isOpen);
    if (this.isOpenCard()) this.openCard.emit();
  }
}
