import { Component, inject, input, output, signal } from '@angular/core';
import { LoadingService } from '@shared/services/loading/loading.service';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalService } from '@shared/services/modal/modal.service';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import { AccountChangeService } from '@shared/services/position/account-change.service';
import type { VykAccount } from '@shared/services/position/records';
import { UserService } from '@shared/services/user/user.service';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';

/** How long the client reads that the account has changed, in ms. */
const NOTICE = 5000;

/** One account in the list: its number and its holder. */
@Component({
  selector: 'app-account-option',
  standalone: false,
  template: `
    <button
      type="button"
      class="choice"
      role="radio"
      [attr.aria-checked]="chosen()"
      [attr.aria-disabled]="disabled()"
      (click)="disabled() || choose.emit()"
    >
      <span>
        <strong>{{ account().vykAccount }}</strong>
        <br />{{ holder(account()) }}
        @if (disabled()) {
          <br /><span class="quiet">{{ 'account.CURRENT' | translate }}</span>
        }
      </span>
      @if (chosen()) {
        <img [src]="icon" alt="" />
      }
    </button>
  `,
  styles: '.choice { overflow-wrap: anywhere; }',
})
export class AccountOptionComponent {
  readonly account = input.required<VykAccount>();
  readonly chosen = input(false);
  readonly disabled = input(false);
  readonly choose = output<void>();
  protected readonly icon = constants.images.auth.icon_check_blue;
  protected readonly holder = ({ partyName }: VykAccount) => titleCase(partyName);
}

/** The sheet in which the client chooses the account that the app speaks of. */
@Component({
  selector: 'app-change-modal',
  standalone: false,
  template: `
    <div class="sheet">
      <div class="sheet__top">
        <h2>{{ 'menu.more.labels.SELECT_ACCOUNT' | translate }}</h2>
        <button appClose (click)="closeModal()"></button>
      </div>
      @if (vykAccounts(); as accounts) {
        <div class="list" role="radiogroup" [attr.aria-label]="'menu.more.labels.SELECT_ACCOUNT' | translate">
          @for (account of accounts; track account.vykAccount) {
            <app-account-option
              [account]="account"
              [chosen]="account === selectedAccount()"
              [disabled]="account.vykAccount === activeAccount()"
              (choose)="selectedAccount.set(account)"
            />
          }
        </div>
        @if (accounts.length > 1) {
          <app-button-generic fill="solid" [action]="onConfirmChangeAccount">
            {{ 'menu.more.labels.CHANGE_ACCOUNT' | translate }}
          </app-button-generic>
        } @else {
          <p>{{ 'account.NO_OTHER' | translate }}</p>
        }
      }
    </div>
  `,
  // A long list scrolls by itself: the button below it stays in sight.
  styles: `
    .list {
      max-height: calc(100dvh - 15rem);
      overflow-y: auto;
      margin: 0 calc(-1 * var(--space-4));
      padding: var(--space-1) var(--space-4);
    }
  `,
})
export class ChangeAccountModalComponent {
  private readonly changes = inject(AccountChangeService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly texts = inject(TranslateCustomService);
  private readonly user = inject(UserService);

  protected readonly icons = constants.images;
  protected readonly closeModal = modalCloser();
  protected readonly activeAccount = signal<string | null>(null);
  protected readonly vykAccounts = signal<VykAccount[] | undefined>(undefined);
  protected readonly selectedAccount = signal<VykAccount | undefined>(undefined);

  constructor() {
    void this.load();
  }

  protected readonly onConfirmChangeAccount = async (): Promise<void> => {
    const account = this.selectedAccount();
    if (!account) return;
    await this.loading.during(() => this.changes.change(account));
    await this.closeModal();
    await this.showModalSuccessChange();
  };

  private async load(): Promise<void> {
    this.activeAccount.set(await this.user.getActualVykAccount());
    this.vykAccounts.set((await this.user.getVykAccounts()) ?? []);
  }

  private async showModalSuccessChange(): Promise<void> {
    const message = this.texts.instant('menu.more.labels.SUCCESS_CHANGE_ACCOUNT');
    const notice = await this.modals.openDialog(
      'generic',
      { cssClass: 'modal-qor-changeaccount modal-qor-generic', backdropDismiss: true },
      { message, iconSrc: this.icons.checkInscription },
    );
    setTimeout(() => void notice.dismiss(), NOTICE);
  }
}
