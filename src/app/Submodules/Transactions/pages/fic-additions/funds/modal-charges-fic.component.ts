import { Component, input } from '@angular/core';
import type { CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import type { FicFund } from '@shared/utils/models/transactions/records';

/** The sheet in which a client says how much to add to which charge. */
@Component({
  selector: 'app-modal-charges-fic',
  standalone: false,
  template: `
    <app-transfer-sheet [heading]="params().fund.fund | uppercase">
      <p>{{ 'transactions.fic.labels.additions.charges.TITLE' | translate }}</p>
      @for (charge of params().fund.chargeFICS; track charge.chargeNumber) {
        <app-charges-fic [appCharge]="charge" [charge]="charge" [fund]="params().fund" [account]="params().account" />
      }
    </app-transfer-sheet>
  `,
})
export class ModalChargesFicComponent {
  /** The fund, and the kind of bank account from which the money comes. */
  readonly params = input.required<{ fund: FicFund; account: CatalogueItem }>();
}
