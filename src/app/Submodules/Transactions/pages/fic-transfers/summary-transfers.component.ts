import { Component, computed, inject, input, signal } from '@angular/core';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';

/** How much goes where, and the way on. It stays in sight while the client says from where. */
@Component({
  selector: 'app-summary-transfers',
  standalone: false,
  template: `
    @if (target(); as target) {
      <div class="sums">
        <dl class="facts">
          <div>
            <dt id="transfer_total">{{ 'transactions.fic.labels.transfers.summaryCard.TOTAL_AMOUNT' | translate }}</dt>
            <dd class="strong" [class.below-zero]="amount() <= 0">
              <button
                type="button"
                aria-describedby="transfer_total"
                [attr.aria-expanded]="isIcon()"
                (click)="isIcon.set(!isIcon())"
              >
                {{ amount() | money }}
                @if (amount() < 1) {
                  <img [src]="icons.info" alt="" />
                }
              </button>
            </dd>
          </div>
          <div>
            <dt id="transfer_target">{{ 'transactions.fic.labels.transfers.summaryCard.LABEL_FUND' | translate }}</dt>
            <dd>
              <button
                type="button"
                aria-describedby="transfer_target"
                [attr.aria-expanded]="isOpen()"
                (click)="isOpen.set(!isOpen())"
              >
                {{ name() }} <img class="arrow" [src]="icons.arrow" alt="" />
              </button>
            </dd>
          </div>
          @if (isOpen() && target.profitability) {
            <div>
              <dt>{{ 'transactions.fic.labels.transfers.summaryCard.LABEL_PROFITABILITY' | translate }}</dt>
              <dd>{{ target.profitability }}</dd>
            </div>
          }
          @if (isEditable()) {
            <div>
              <dt>{{ 'transactions.fic.labels.transfers.summaryCard.LABEL_MINIMUM_AMOUNT' | translate }}</dt>
              <dd>{{ target.minimumAmount | money: 'whole' }}</dd>
            </div>
          }
        </dl>
        @if (isEditable()) {
          <button type="button" class="link" (click)="goBack()">
            {{ 'transactions.fic.labels.transfers.summaryCard.LABEL_EDIT' | translate }}
          </button>
        }
        @if (isIcon()) {
          <p class="quiet">
            {{ 'transactions.fic.labels.transfers.summaryCard.MINIMUM' | translate }}
            <strong>{{ target.minimumAmount | money: 'whole' }}</strong>
          </p>
        }
      </div>
      @if (onContinue(); as action) {
        <app-button-generic id="btn_next" fill="solid" [status]="isReady() ? 'enabled' : 'disabled'" [action]="action">
          {{ 'transactions.steps.NEXT' | translate }}
        </app-button-generic>
      }
    }
  `,
  styleUrl: './summary-transfers.component.scss',
})
export class SummaryTransfersComponent {
  private readonly transfers = inject(TransfersService);

  readonly amount = input(0);
  /** What "Siguiente" does; without it there is none. */
  readonly onContinue = input<() => unknown>();
  /** Whether the amount can go. */
  readonly isReady = input(false);
  /** Also offers the way back to another target. */
  readonly isEditable = input(false);
  /** Where the money goes. */
  readonly target = input(this.transfers.getDataTransaction().target);
  protected readonly name = computed(() => titleCase(this.target()?.fundName));
  /** Shows the target's yield. */
  protected readonly isOpen = signal(false);
  /** Shows the smallest amount that the target takes. */
  protected readonly isIcon = signal(false);
  protected readonly icons = { arrow: constants.images.arrowDownBlue, info: constants.images.infoContrastRed };

  protected goBack(): void {
    this.transfers.goToBack(this.transfers.home);
  }
}
