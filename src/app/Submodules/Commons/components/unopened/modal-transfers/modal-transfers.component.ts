/*
 * Lets the client choose between pension and collective funds, or lists what stands against a
 * transaction. The restrictions passed in are turned into language keys; if there is at least one,
 * the template shows the notices instead of the buttons. A choice closes this sheet and then has
 * ContributionsModalsService open the next dialog. Opening and choosing are also reported to the
 * monitoring on mobile devices.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { LastPositionService } from '@shared/services/position/last-position.service';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { UserService } from '@shared/services/user/user.service';

/** What may keep an account from transactions. */
export interface AccountRestrictions {
  accountAtp?: boolean;
  accountPa?: boolean;
  statusUser?: string;
}

/** The sheet in which a client says for which product a transaction shall be, or reads why there is none. */
@Component({
  selector: 'app-modal-transfers',
  standalone: false,
  template: `
    <app-transfer-sheet
      [heading]="(reasons().length ? 'menu.tabs.TRANSACTIONS' : 'transactions.chooser.TITLE') | translate"
    >
      @for (reason of reasons(); track reason) {
        <app-notice kind="warning">
          <p>{{ reason | translate }}</p>
        </app-notice>
      } @empty {
        @if (hasUserFpv()) {
          <app-button-generic id="transactions_FVP" [action]="onPension">
            {{ 'transactions.chooser.FVP' | translate }}
          </app-button-generic>
        }
        <app-button-generic id="transactions_FIC" [action]="onFunds">
          {{ 'transactions.chooser.FIC' | translate }}
        </app-button-generic>
      }
    </app-transfer-sheet>
  `,
})
export class ModalTransfersComponent {
  private readonly close = modalCloser();
  private readonly dialogs = inject(ContributionsModalsService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly position = inject(LastPositionService);
  private readonly user = inject(UserService);

  readonly params = input.required<AccountRestrictions>();
  protected readonly hasUserFpv = signal(false);
  /** The language keys of what speaks against transactions. */
  protected readonly reasons = computed(() => {
    // Read inside computed and not in the constructor, because a required input throws when it is
    // read before it is set.
    const { accountAtp, accountPa, statusUser } = this.params();
    const isLocked = statusUser === this.user.status.locked;
    // A restriction that doesn't apply leaves false or undefined in the array, and the filter
    // drops it. With accountAtp true and the user not locked, only 'transactions.chooser.APT'
    // remains.
    return [
      accountAtp && 'transactions.chooser.APT',
      accountPa && 'transactions.chooser.PA',
      isLocked && 'transactions.chooser.LOCKED',
    ].filter((reason) => typeof reason === 'string');
  });

  constructor() {
    // The pension button stays hidden until the answer is there, and also if the request fails,
    // since the second handler swallows the error. The button for collective funds doesn't wait
    // for it.
    this.position.hasUserFPV().then(
      (has) => this.hasUserFpv.set(has),
      () => undefined,
    );
    this.report('Transactions');
  }

  protected readonly onPension = (): Promise<void> => this.showTransfersAporte('Aporte');
  protected readonly onFunds = (): Promise<void> => this.showTransfersAporte('Colectiva');

  private async showTransfersAporte(family: 'Aporte' | 'Colectiva'): Promise<void> {
    this.report('FVP');
    // The next dialog opens only if close gives a truthy result, so it doesn't come up over a
    // sheet that stayed.
    if (await this.close()) await this.dialogs.showTransfersAporte(family);
  }

  private report(action: string): void {
    // The action is ended as soon as it is created: it marks a moment and measures no duration.
    if (this.monitoring.isMobileDevice()) this.monitoring.endAction(this.monitoring.createAction(action));
  }
}
