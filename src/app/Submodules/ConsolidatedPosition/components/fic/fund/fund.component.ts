import { Component, inject, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';
import { DetailService } from '../../../services/detail.service';
import type { FicPositionFund } from '../../../services/fund-position';

/** One fund with what it is worth. A tap opens it. */
@Component({
  selector: 'app-fund',
  standalone: false,
  templateUrl: './fund.component.html',
  styleUrl: '../../holding.scss',
})
export class FundComponent {
  private readonly details = inject(DetailService);
  readonly fund = input.required<FicPositionFund>();
  readonly fundColor = input<string>();
  protected readonly formats = constants.config.formats;
  protected readonly titleCase = titleCase;

  protected showDetailsAlternative(): void {
    void this.details.open(constants.endpoints.consolidated_position_fic_charge, this.fund());
  }
}
