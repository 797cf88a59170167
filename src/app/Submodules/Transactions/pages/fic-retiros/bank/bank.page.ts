/*
 * Takes a listed or a typed account for a withdrawal and decides what the tap leads to. The
 * decision is a value made by decide(), and the page only acts on it: it marks an account that
 * already exists, goes on with the order, or shows a refusal. The order lives in
 * WithdrawalsService, from which the form is filled again on return.
 */
import { Component, inject } from '@angular/core';
import type { AccountCard } from '@commons/components/transfers/bank-step/bank-step.component';
import { decide, Decision } from '@shared/services/transactions/withdrawal-order';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { constants } from '@shared/utils/config/constants';
import type { AccountField, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { BankPageFIC, findDestination } from '@shared/utils/models/transactions/bank-page-fic';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import type { FicRegisteredAccount } from '@shared/utils/models/transactions/records';

const { endpoints } = constants;

/** The second step of a withdrawal: to which bank account. */
@Component({
  selector: 'app-withdrawals-bank',
  standalone: false,
  templateUrl: './bank.page.html',
})
export class TransactionFicRetirosPage extends BankPageFIC<FicRegisteredAccount> {
  readonly flow = inject(WithdrawalsService);
  protected readonly others = 'Colectiva';
  protected readonly data = this.flow.getDataTransaction();
  protected readonly hour = closingHour(this.data.fund?.closingTime);

  readonly fields: AccountField[] = [
    { name: 'documentsType', id: 'withdrawalFIC_input_TypeDocument' },
    { name: 'document', id: 'withdrawalFIC_input_Document' },
    { name: 'accountHolder', id: 'withdrawalFIC_input_TitularName' },
    { name: 'banks', id: 'withdrawalFIC_select_bank' },
    { name: 'accountsType', id: 'withdrawalFIC_select_typeAccount' },
    { name: 'accountNumber', id: 'withdrawalFIC_select_AccountNumber' },
    { name: 'check', id: 'withdrawalFIC_toggle_InsctiptionAccount' },
    { name: 'accountCustomName', id: 'withdrawalFIC_input_AccountCustomName' },
  ];

  protected getAccounts() {
    return this.flow.getAccountsBank();
  }

  /** Who comes back from the confirmation finds everything as it was. */
  protected override async load(): Promise<unknown[]> {
    const useless = await super.load();
    const { typed, accountBank } = this.data;
    if (typed) this.form().reset(typed);
    // The typed form alone is shown only if the list is null, something was typed and no listed
    // account was chosen. An account picked from the list therefore wins over older typed data.
    this.isOnlyTyped.set(this.accountsBank() === null && !!typed && !accountBank);
    return useless;
  }

  readonly goBack = (): void => this.flow.goToBack(this.flow.home);

  /**
   * The number in the id is the place in the list shown, counted from 1: index 0 gives
   * withdrawalFIC_Account_1.
   */
  protected readonly cardOf = (account: FicRegisteredAccount, index: number): AccountCard => ({
    id: `withdrawalFIC_Account_${index + 1}`,
    holder: account.titularName,
    bank: account.name,
    type: account.accountType,
    number: account.accountNumber,
  });

  async onConfirmWithdraw(account?: FicRegisteredAccount): Promise<void> {
    // The whole decision runs inside atTap and under the loading state, as it may include a
    // request to the bank. No decision means that nothing further happens.
    const decision = await this.flow.atTap(() => this.loading.during(() => this.decide(account)));
    if (!decision) return;
    // The kind of decision is told by the key it carries. An existing account keeps the client on
    // this page, data moves the order on, and what remains is a refusal.
    if ('existing' in decision) this.accountExist.set(decision.existing);
    else if ('data' in decision) await this.flow.onSelectBank(decision.data);
    else await this.flow.goToResult({ state: 'refused' }, endpoints.transactions.fic.withdrawals.resultList);
  }

  private async decide(account?: FicRegisteredAccount): Promise<Decision> {
    // A tapped card means the registered destination, whatever the select shows; without a card
    // the select's value counts.
    const destination = account ? findDestination(this.lists()!.destinations, 'registered') : this.destination.value!;
    // Built once and used for both rounds, so typing during the request cannot change what is
    // decided.
    const choice = { destination, account, typed: this.form().getRawValue() as TypedAccount };
    const decideWith = (tax?: { data?: boolean | null }) =>
      decide(choice, this.accountsBank() ?? [], this.data.fund!.vchPortfolioCode, tax);
    const decision = decideWith();
    // The first round has no tax answer. If it returns 'ask', the bank is asked with that value
    // and the same choice is decided again with the reply; otherwise no request is made.
    return 'ask' in decision ? decideWith(await this.flow.isApplyGmf(decision.ask)) : decision;
  }
}
