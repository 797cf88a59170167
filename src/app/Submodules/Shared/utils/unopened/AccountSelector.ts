import { Directive, inject, signal } from '@angular/core';
import { LoadingService } from '@shared/services/loading/loading.service';
import { textMap } from '@shared/services/translate/texts';
import { AccountChangeService } from '@shared/services/position/account-change.service';
import type { VykAccount } from '@shared/services/position/records';
import { UserService } from '@shared/services/user/user.service';

/** Base of screens in which the client chooses another account. */
@Directive()
export abstract class AccountSelector {
  private readonly users = inject(UserService);
  private readonly changes = inject(AccountChangeService);
  private readonly overlay = inject(LoadingService);

  readonly showAccountSelector = signal(false);
  readonly vykAccounts = signal<VykAccount[]>([]);
  readonly activeAccount = signal<string | null | undefined>(undefined);
  readonly selectedAccount = signal<VykAccount | undefined>(undefined);
  readonly texts = textMap({
    message_confirm_logout: 'menu.more.labels.ASK_CONFIRM_CHANGE_ACCOUNT',
    message_confirm_logout_affirm: 'menu.more.labels.CONFIRM_CHANGE_ACCOUNT',
    message_confirm_logout_cancel: 'general.config.labels.CANCEL',
  });

  getInitVariables(): void {
    void this.getAccounts();
  }

  async getAccounts(): Promise<void> {
    this.vykAccounts.set((await this.users.getVykAccounts()) ?? []);
    this.activeAccount.set(await this.users.getActualVykAccount());
  }

  onChangeAccount(): void {
    this.showAccountSelector.set(true);
  }

  onCancelChangeAccount(): void {
    this.showAccountSelector.set(false);
  }

  onChangeSelectedAccount(account: VykAccount): void {
    this.selectedAccount.set(account);
  }

  async onConfirmChangeAccount(): Promise<void> {
    const account = this.selectedAccount();
    if (!account) return;
    await this.overlay.during(() => this.changes.change(account));
    this.activeAccount.set(await this.users.getActualVykAccount());
    this.showAccountSelector.set(false);
    this.showModalSuccessChange();
  }

  /** For screens that say that the account has changed. */
  protected showModalSuccessChange(): void {
    return;
  }
}
