/*
 * Shows a transfer's total amount and its target fund as a short list of facts with two
 * independent toggles. The amount follows the parent's input, while the target is read from the
 * transfer flow once, at creation. Tapping the amount opens the fund's minimum, and tapping the
 * fund's name opens its profitability. Both toggles are held only here, so a newly created card
 * starts with both closed.
 */
import { Component, inject, input, signal } from '@angular/core';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';

/** How much goes where. It stays in sight while the client says from where. */
@Component({
  selector: 'app-transfer-summary',
  standalone: false,
  template: `
    @let labels = 'transactions.fic.labels.transfers.summaryCard.';
    <dl class="facts">
      <div>
        <dt>{{ labels + 'TOTAL_AMOUNT' | translate }}</dt>
        <dd class="strong" [class.below-zero]="amount() <= 0">
          <button type="button" [attr.aria-expanded]="isIcon()" (click)="isIcon.set(!isIcon())">
            {{ amount() | money }}
            @if (amount() < 1) {
              <img [src]="icons.info" alt="" />
            }
          </button>
        </dd>
      </div>
      <div>
        <dt>{{ labels + 'LABEL_FUND' | translate }}</dt>
        <dd>
          <button type="button" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
            {{ name }} <img class="arrow" [src]="icons.arrow" alt="" />
          </button>
        </dd>
      </div>
      @if (isOpen()) {
        <div>
          <dt>{{ labels + 'LABEL_PROFITABILITY' | translate }}</dt>
          <dd>{{ target?.profitability }}</dd>
        </div>
      }
    </dl>
    @if (isIcon()) {
      <p class="quiet">
        {{ labels + 'MINIMUM' | translate }}
        <strong>{{ target?.minimumAmount | money: digits }}</strong>
      </p>
    }
  `,
  styleUrl: './transfer-summary.component.scss',
})
export class TransferSummaryComponent {
  /**
   * Zero until the parent binds a value. At zero or below, the figure gets the `below-zero` class,
   * and below 1 the info icon: 0.5 shows the icon without the class.
   */
  readonly amount = input(0);
  /**
   * Taken once during construction: a target that is replaced in the flow later doesn't reach this
   * instance.
   */
  protected readonly target = inject(TransfersService).getDataTransaction().target;
  /**
   * Must stay below `target`, because field initializers run from top to bottom.
   */
  protected readonly name = titleCase(this.target?.fundName);
  /** Shows the target's yield. */
  protected readonly isOpen = signal(false);
  /** Shows the smallest amount that the target takes. */
  protected readonly isIcon = signal(false);
  protected readonly digits = constants.config.formats.notDecimal;
  protected readonly icons = { arrow: constants.images.arrowDownBlue, info: constants.images.infoContrastRed };
}
