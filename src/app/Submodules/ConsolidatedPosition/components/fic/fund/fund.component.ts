import { Component, inject, input } from '@angular/core';
import { ModalService } from '@shared/services/modal/modal.service';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';
import { DetailService } from '../../../services/detail.service';
import type { FicPositionFund } from '../../../services/fund-position';
import { ChargesModalComponent } from '../../../unopened/charges/charges.component';

/** One fund with what it is worth. A tap opens it. */
@Component({
  selector: 'app-fund',
  standalone: false,
  templateUrl: './fund.component.html',
  styleUrl: '../../holding.scss',
})
export class FundComponent {
  private readonly details = inject(DetailService);
  private readonly modals = inject(ModalService);
  readonly fund = input.required<FicPositionFund>();
  readonly fundColor = input<string>();
  protected readonly titleCase = titleCase;

  protected showDetailsAlternative(): void {
    void this.details.open(constants.endpoints.consolidated_position_fic_charge, this.fund());
  }

  // Nobody calls what follows.

  showCharges(): void {
    void this.modals.presentModal({ component: ChargesModalComponent, cssClass: 'modal-qor-sheet' }, this.fund());
  }
}
