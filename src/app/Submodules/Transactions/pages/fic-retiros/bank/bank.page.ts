import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { decide, Decision } from '@shared/services/transactions/withdrawal-order';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { followControl } from '@shared/utils/follow-control';
import { AccountFieldName, accountForm, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { BankPageFIC, findDestination } from '@shared/utils/models/transactions/bank-page-fic';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import type { FicRegisteredAccount } from '@shared/utils/models/transactions/records';

const { endpoints, images } = constants;

/** The second step of a withdrawal: to which bank account. */
@Component({
  selector: 'app-withdrawals-bank',
  standalone: false,
  templateUrl: './bank.page.html',
})
export class TransactionFicRetirosPage extends BankPageFIC<FicRegisteredAccount> {
  private readonly router = inject(Router);
  protected readonly flow = inject(WithdrawalsService);
  protected readonly data = this.flow.getDataTransaction();
  protected readonly hour = closingHour(this.data.fund?.closingTime);
  protected readonly icons = { info: images.infoBlue, alert: images.alert };
  protected readonly destinationTexts = textMap({
    label_select: 'transactions.fpv.labels.ammount.SELECT_LABEL_ACCOUNT',
    error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
  });

  protected readonly fields: { name: AccountFieldName; id: string }[] = [
    { name: 'documentsType', id: 'withdrawalFIC_input_TypeDocument' },
    { name: 'document', id: 'withdrawalFIC_input_Document' },
    { name: 'accountHolder', id: 'withdrawalFIC_input_TitularName' },
    { name: 'banks', id: 'withdrawalFIC_select_bank' },
    { name: 'accountsType', id: 'withdrawalFIC_select_typeAccount' },
    { name: 'accountNumber', id: 'withdrawalFIC_select_AccountNumber' },
    { name: 'check', id: 'withdrawalFIC_toggle_InsctiptionAccount' },
    { name: 'accountCustomName', id: 'withdrawalFIC_input_AccountCustomName' },
  ];
  protected readonly form = accountForm(this.fields.map(({ name }) => name));
  protected readonly isComplete = followControl(signal(this.form), ({ valid }) => valid, false);
  /** A client without accounts has chosen to type one: there is no other way to be paid. */
  protected readonly isOnlyTyped = signal(false);
  /** A client without accounts has yet to decide. */
  protected readonly hasNoAccounts = computed(
    () => !!this.lists() && this.accountsBank() === null && !this.isOnlyTyped(),
  );
  /** The account that was to be inscribed, and is so already. */
  protected readonly accountExist = signal<FicRegisteredAccount | undefined>(undefined);

  protected getAccounts() {
    return this.flow.getAccountsBank();
  }

  /** Who comes back from the confirmation finds everything as it was. */
  protected override async load(): Promise<unknown[]> {
    const useless = await super.load();
    const { typed, accountBank } = this.data;
    if (typed) this.form.reset(typed);
    this.isOnlyTyped.set(this.accountsBank() === null && !!typed && !accountBank);
    return useless;
  }

  /** Without accounts of their own, clients type one. */
  protected readonly goNoCurrentAccount = (): void => {
    this.destination.setValue(findDestination(this.lists()!.destinations, 'typed'));
    this.isOnlyTyped.set(true);
  };

  protected readonly goBack = (): void => this.flow.goToBack(this.flow.home);

  /** Who doesn't want to type an account looks for another transaction. */
  protected readonly leave = async (): Promise<void> => {
    await this.router.navigateByUrl(endpoints.consolidated_position_summary);
    await this.dialogs.showTransfersAporte('Colectiva');
  };

  protected readonly onConfirmTyped = () => this.onConfirmWithdraw();

  /** The account that is inscribed already takes the place of the typed one. */
  protected readonly onContinueExistAccount = async (): Promise<void> => {
    const account = this.accountExist();
    this.accountExist.set(undefined);
    await this.onConfirmWithdraw(account);
  };

  /** Goes on with an account from the client's list, or else with the typed one. */
  protected async onConfirmWithdraw(account?: FicRegisteredAccount): Promise<void> {
    const decision = await this.flow.atTap(() => this.loading.during(() => this.decide(account)));
    if (!decision) return;
    if ('existing' in decision) this.accountExist.set(decision.existing);
    else if ('data' in decision) await this.flow.onSelectBank(decision.data);
    else await this.flow.goToResult({ state: 'refused' }, endpoints.transactions.fic.withdrawals.resultList);
  }

  private async decide(account?: FicRegisteredAccount): Promise<Decision> {
    const destination = account ? findDestination(this.lists()!.destinations, 'registered') : this.destination.value!;
    const choice = { destination, account, typed: this.form.getRawValue() as TypedAccount };
    const decideWith = (tax?: { data?: boolean | null }) =>
      decide(choice, this.accountsBank() ?? [], this.data.fund!.vchPortfolioCode, tax);
    const decision = decideWith();
    return 'ask' in decision ? decideWith(await this.flow.isApplyGmf(decision.ask)) : decision;
  }
}
