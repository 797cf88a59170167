import { Component, computed, inject, input, signal } from '@angular/core';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { UserService } from '@shared/services/user/user.service';
import { constants } from '@shared/utils/config/constants';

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
    @let labels = 'transactions.chooser.';
    <app-transfer-sheet [heading]="(reasons().length ? 'menu.tabs.TRANSACTIONS' : labels + 'TITLE') | translate">
      @for (reason of reasons(); track reason) {
        <div class="notice notice--warning">
          <img [src]="icon" alt="" />
          <p>{{ labels + reason | translate }}</p>
        </div>
      } @empty {
        @if (hasUserFpv()) {
          <app-button-generic id="transactions_FVP" [action]="onPension">
            {{ labels + 'FVP' | translate }}
          </app-button-generic>
        }
        <app-button-generic id="transactions_FIC" [action]="onFunds">
          {{ labels + 'FIC' | translate }}
        </app-button-generic>
      }
    </app-transfer-sheet>
  `,
})
export class ModalTransfersComponent {
  private readonly close = modalCloser();
  private readonly dialogs = inject(ContributionsModalsService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly user = inject(UserService);

  readonly params = input.required<AccountRestrictions>();
  protected readonly hasUserFpv = signal(false);
  protected readonly icon = constants.images.alert;
  /** The ends of the language keys of what speaks against transactions. */
  protected readonly reasons = computed(() => {
    const { accountAtp, accountPa, statusUser } = this.params();
    const isLocked = statusUser === this.user.status.locked;
    return [accountAtp && 'APT', accountPa && 'PA', isLocked && 'LOCKED'].filter(
      (reason) => reason !== false && !!reason,
    );
  });

  constructor() {
    this.user.hasUserFPV().then(
      (has) => this.hasUserFpv.set(has),
      () => undefined,
    );
    this.report('Transactions');
  }

  protected readonly onPension = (): Promise<void> => this.showTransfersAporte('Aporte');
  protected readonly onFunds = (): Promise<void> => this.showTransfersAporte('Colectiva');

  private async showTransfersAporte(family: 'Aporte' | 'Colectiva'): Promise<void> {
    this.report('FVP');
    if (await this.close()) await this.dialogs.showTransfersAporte(family);
  }

  private report(action: string): void {
    if (this.monitoring.isMobileDevice()) this.monitoring.endAction(this.monitoring.createAction(action));
  }
}
