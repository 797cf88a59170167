import { Component, inject, input } from '@angular/core';
import type { FpvAccountAlternative } from '@shared/services/fpv/fpv.service';
import { constants } from '@shared/utils/config/constants';
import { DetailService } from '../../../services/detail.service';

/** A portfolio of the account with its balance and share. A tap opens it. */
@Component({
  selector: 'app-list-summary-alternative',
  standalone: false,
  template: `
    <button type="button" class="money-row" [style.--color]="color()" (click)="showDetailsAlternative()">
      <span class="money-row__name">{{ market().name }}</span>
      <span class="money-row__amount">
        <span>{{ market().balance | money: 'amounts' }}</span>
        @if (market().percentage | figure: 'rate' : '%'; as share) {
          &ngsp;<small>| {{ share }}</small>
        }
      </span>
      <img src="/assets/img/qor-icon-arrow-summary.svg" alt="" />
    </button>
  `,
  // On wide screens the name stands in the middle of its row.
  styles: `
    @media (min-width: 768px) {
      .money-row__name {
        grid-row: 1 / span 2;
      }
    }
  `,
})
export class ListSummaryAlternativeComponent {
  private readonly details = inject(DetailService);
  readonly market = input.required<FpvAccountAlternative>();
  readonly color = input<string>();

  protected showDetailsAlternative(): void {
    void this.details.open(constants.endpoints.consolidated_position_voluntary_details, this.market());
  }
}
