import { Component, inject, OnDestroy } from '@angular/core';
import type { AccountCard } from '@commons/components/transfers/bank-step/bank-step.component';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { WithdrawfpvService } from '@shared/services/transactions/withdrawfpv.service';
import { constants } from '@shared/utils/config/constants';
import { isExistAccount } from '@shared/utils/lists';
import type { AccountField, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { BankPageFIC, findDestination } from '@shared/utils/models/transactions/bank-page-fic';
import type { FpvRegisteredAccount } from '@shared/utils/models/transactions/records';

const { withdrawals } = constants.endpoints.transactions.fpv;

/** The third step of a withdrawal from the pension fund: to which bank account. */
@Component({
  selector: 'app-bank',
  standalone: false,
  template: `
    <app-bank-step
      ids="withdrawalFVP"
      idWays="select_type_account"
      [page]="this"
      [cardOf]="cardOf"
      [back]="'transactions.fpv.labels.withdraw.steps.DETAIL' | translate"
      [step]="3"
      [steps]="5"
      [compactFrom]="160"
      [noAccounts]="'transactions.fpv.labels.withdraw.NO_ACCOUNTS' | translate"
    />
  `,
})
export class BankPage extends BankPageFIC<FpvRegisteredAccount> implements OnDestroy {
  private readonly monitoring = inject(DynatraceInformationService);
  readonly flow = inject(WithdrawfpvService);
  protected readonly others = 'Aporte';
  readonly fields: AccountField[] = [
    { name: 'documentsType', id: 'withdrawalFVP_input_TypeDocument' },
    { name: 'document', id: 'withdrawalFVP_input_Document' },
    {
      name: 'accountHolder',
      id: 'withdrawalFVP_input_TitularName',
      label: 'transactions.fpv.labels.withdraw.FIRST_NAME',
      error: 'transactions.fpv.labels.withdraw.FIRST_NAME_ERROR',
    },
    { name: 'lastName', id: 'withdrawalFVP_input_TitularLastName' },
    { name: 'banks', id: 'withdrawalFVP_select_bank' },
    { name: 'accountsType', id: 'withdrawalFVP_select_typeAccount' },
    { name: 'accountNumber', id: 'withdrawalFVP_input_AccountNumber', maxLength: 15 },
    { name: 'check', id: 'withdrawalFVP_toggle_InsctiptionAccount' },
    { name: 'accountCustomName', id: 'withdrawalFVP_input_AccountCustomName' },
  ];

  ngOnDestroy(): void {
    this.monitoring.enterAction('destination bank account');
  }

  protected getAccounts() {
    return this.flow.getAccountsBankFPV();
  }

  /** Who comes back finds a typed account as it was. */
  protected override async load(): Promise<unknown[]> {
    const isLoaded = !!this.lists();
    const useless = await super.load();
    if (isLoaded || !this.lists()) return useless;
    const { typed } = this.flow.getDataTransaction();
    if (typed) this.form().reset(typed);
    this.isOnlyTyped.set(this.accountsBank() === null && !!typed);
    return useless;
  }

  readonly goBack = (): void => this.flow.goToBack(withdrawals.detail);

  protected readonly cardOf = (account: FpvRegisteredAccount): AccountCard => ({
    id: `item_account_${account.numeroCuenta}`,
    holder: account.titular ?? '',
    bank: account.nombre,
    type: account.tipoCuenta,
    number: account.numeroCuenta,
  });

  async onConfirmWithdraw(account?: FpvRegisteredAccount): Promise<void> {
    const typed = account ? undefined : (this.form().getRawValue() as TypedAccount);
    const existing = typed?.check && this.findRegistered(typed);
    if (existing) {
      this.accountExist.set(existing);
      return;
    }
    const destination = account ? findDestination(this.lists()!.destinations, 'registered') : this.destination.value!;
    const state = await this.flow.onClaimLiquidation({ destination, accountBank: account, typed });
    // The page is loaded anew, with all that was typed. Nothing is worked out before the next tap.
    if (state === 'unknown') await this.offerRetry(undefined, this.getData);
  }

  private findRegistered({ accountsType, banks, accountNumber }: TypedAccount): FpvRegisteredAccount | undefined {
    const searched = { tipoCuenta: accountsType.id, nombre: banks.name, numeroCuenta: accountNumber };
    const accounts = this.accountsBank() ?? [];
    return accounts[isExistAccount(accounts, searched, true)];
  }

  // Nobody calls what follows.

  /** Tells whether a typed account has joined the client's. */
  openModalInscription(hasJoined: boolean): Promise<void> {
    return this.dialogs.displayModalInscription(hasJoined);
  }

  /** Leads to the registration of a bank account. */
  addAccount(): Promise<void> {
    return this.flow.goRegisterAccountFPV();
  }
}
