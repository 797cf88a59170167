/*
 * Ties one charge card to the addition service. The fund and the account come from the sheet as
 * inputs, while the charge and the amount are handed over when the transaction starts.
 */
import { Component, inject, input } from '@angular/core';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { AdditionService } from '@shared/services/transactions/addition.service';
import { ChargeTransactionFICComponent } from '@shared/utils/models/transactions/charge-transaction-fic';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';

/** A charge to which money can be added. */
@Component({
  selector: 'app-charges-fic',
  standalone: false,
  templateUrl: './charges-fic.component.html',
  host: { class: 'card list' },
})
export class ChargesFicComponent extends ChargeTransactionFICComponent {
  private readonly additions = inject(AdditionService);

  readonly fund = input.required<FicFund>();
  readonly account = input.required<CatalogueItem>();

  /** Every sheet begins with empty cards. */
  protected getDataTransactionConfirm() {
    return { backFromConfirm: false, dataTransaction: {} };
  }

  /**
   * The inputs are read here and not in a field initialiser, because a required input throws when
   * it is read before Angular has bound it.
   */
  protected onInitStartTransaction(charge: FicCharge, amount: number): Promise<void> {
    return this.additions.startAddition({ fund: this.fund(), charge, amount, account: this.account() });
  }
}
