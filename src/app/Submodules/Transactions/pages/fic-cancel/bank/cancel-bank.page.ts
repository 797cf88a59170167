/*
 * Lets the client pick a bank account of their own or type one in, and passes the choice to the
 * cancellation service. Loading narrows the accounts to the client's own and the ways of being
 * paid to a single one. A listed account goes straight on to the service, but a typed one must
 * first be inscribed. The order so far lives in the service, so coming back can fill the form
 * again.
 */
import { Component, computed, inject } from '@angular/core';
import type { AccountCard } from '@commons/components/transfers/bank-step/bank-step.component';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { failed } from '@shared/services/http/http-custom.service';
import { isTyped, wayToBePaid } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import type { AccountField, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { BankPageFIC } from '@shared/utils/models/transactions/bank-page-fic';
import type { FicRegisteredAccount } from '@shared/utils/models/transactions/records';

/** The second step of a cancellation: to which bank account the money goes. */
@Component({
  selector: 'app-cancel-bank',
  standalone: false,
  template: `
    <app-bank-step
      ids="cancelation"
      idsHeader="cancelationsFIC"
      idWays="cancellationFIC_select_destinationOptions"
      numberLabel="transactions.fic.labels.cancel.ACCOUNT_NUMBER"
      noAccounts=""
      [page]="this"
      [cardOf]="cardOf"
      [back]="'transactions.steps.FUND' | translate"
      [step]="2"
      [compactFrom]="380"
    >
      <app-header-transfer-retiros
        from
        [data]="data"
        [labelStatusBank]="'transactions.fic.labels.cancel.FROM' | translate"
        [isCancelation]="true"
      />
    </app-bank-step>
  `,
})
export class CancelBankPage extends BankPageFIC<FicRegisteredAccount> {
  private readonly errors = inject(HandleErrorsService);
  readonly flow = inject(CancelService);
  protected readonly others = 'Colectiva';
  /**
   * Read once, when the page is built; load() takes the typed account from this same object.
   */
  protected readonly data = this.flow.getDataTransaction();
  /** All that the bank has inscribed, also for others. */
  private accounts: FicRegisteredAccount[] = [];

  readonly fields: AccountField[] = [
    { name: 'accountHolder', id: 'cancelation_input_TitularName' },
    { name: 'documentsType', id: 'cancelation_input_TypeDocument' },
    { name: 'document', id: 'cancelation_input_Document' },
    { name: 'confirmDocument', id: 'cancelation_input_confirmDocument' },
    { name: 'banks', id: 'cancelation_select_bank' },
    { name: 'accountsType', id: 'cancelation_select_typeAccount' },
    { name: 'accountNumber', id: 'cancelation_select_AccountNumber' },
    { name: 'confirmAccountNumber', id: 'cancelation_select_AccountNumberConfirm' },
  ];

  /** There is one way to be paid, and nothing to choose. */
  override readonly nonCurrentAccount = computed(() => !!this.lists()?.destinations.every(isTyped));
  /**
   * Set to undefined on purpose: with one way to be paid there is no other to switch to.
   */
  override readonly goNoCurrentAccount = undefined;

  /** Only the client's own accounts can be chosen. */
  protected async getAccounts() {
    const answer = await this.flow.getAccountsBank();
    // A failed answer or one without data leaves an empty list, and the answer then goes back
    // unchanged, so that the caller can still tell what came.
    this.accounts = (!failed(answer) && answer.accountBankResponse?.data) || [];
    if (!this.accounts.length) return answer;
    const own = this.accounts.filter(({ isTitular }) => isTitular);
    // Null stands for "none of their own". With two inscribed accounts that both belong to others,
    // data is null while this.accounts still holds the two.
    return { accountBankResponse: { data: own.length ? own : null } };
  }

  /** Who comes back from the confirmation finds the typed account as it was. */
  protected override async load(): Promise<unknown[]> {
    const useless = await super.load();
    const lists = this.lists();
    // A failed load ends here, before the form or the destination is touched.
    if (useless.length || !lists) return useless;
    const way = wayToBePaid(lists.destinations, !!this.accountsBank());
    // The list shrinks to the one way that applies. nonCurrentAccount is computed from it, so it
    // becomes true exactly when that way is a typed one.
    this.lists.set({ ...lists, destinations: [way] });
    this.destination.setValue(way);
    this.isOnlyTyped.set(!this.accountsBank() && isTyped(way));
    // Runs after the destination is set, and only if an account was typed before.
    if (this.data.typed) this.form().reset(this.data.typed);
    return [];
  }

  readonly goBack = (): void => this.flow.goToBack(this.flow.home);

  /**
   * The number in the id is the place among all inscribed accounts, not among those shown. If the
   * first belongs to someone else and the second to the client, the only card is
   * cancelations_Account_2. The search compares object identity, so the cards must keep the same
   * objects: a copy would get number 0.
   */
  protected readonly cardOf = (account: FicRegisteredAccount): AccountCard => ({
    id: `cancelations_Account_${this.accounts.indexOf(account) + 1}`,
    holder: account.titularName,
    bank: account.name,
    type: account.accountType,
    number: account.accountNumber,
  });

  async onConfirmWithdraw(accountBank?: FicRegisteredAccount): Promise<void> {
    const destination = this.destination.value!;
    if (accountBank) {
      await this.flow.onSelectBank({ destination, accountBank });
      return;
    }
    const typed = this.form().getRawValue() as TypedAccount;
    // An empty result stops here without a message or a next step. 'refused' and 'failed' each
    // open their own dialog, and any other value is the consecutive that goes on with the typed
    // account.
    const inscribed = await this.flow.inscribe(typed);
    if (!inscribed) return;
    if (inscribed === 'refused') await this.flow.refuseHolder();
    else if (inscribed === 'failed') await this.errors.openErrorServicesModal();
    else await this.flow.onSelectBank({ destination, typed, consecutive: inscribed });
  }
}
