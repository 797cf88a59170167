import { computed, Directive, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import type { Catalogue, CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { Answer, failed } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { filterDocument } from '@shared/utils/documents';
import { followControl } from '@shared/utils/follow-control';
import { AccountField, accountForm } from './account-fields';
import { AccountBanks, DESTINATION } from './records';
import { StepPage } from './step-page';
import type { TransactionsWithFICService } from './transactions-with-fic';

/** What the choices of a bank step offer. */
export interface BankLists {
  destinations: CatalogueItem[];
  documentsType: CatalogueItem[];
  accountsType: CatalogueItem[];
  banks: CatalogueItem[];
  holderType?: CatalogueItem[];
}

/** Accounts of this kind take no payouts. */
export const ELECTRONIC_DEPOSIT = 'DEPÓSITO ELECTRÓNICO';

/** What a catalogue offers; nothing if it didn't come, or is empty. */
export const itemsOf = (answer: Answer<Catalogue>): CatalogueItem[] | undefined =>
  failed(answer) || !answer.items?.length ? undefined : answer.items;

/** Base of the steps in which the client says to which bank account (`A`) the money goes. `app-bank-step` shows them. */
@Directive()
export abstract class BankPageFIC<A> extends StepPage {
  private readonly router = inject(Router);
  abstract readonly flow: TransactionsWithFICService<{ destination: CatalogueItem }>;
  /** The transactions that a client finds who has no account and doesn't want to type one. */
  protected abstract readonly others: 'Aporte' | 'Colectiva';

  /** The client's accounts, or `null` for none; nothing before the bank has told. */
  readonly accountsBank = signal<A[] | null | undefined>(undefined);
  readonly lists = signal<BankLists | undefined>(undefined);
  /** How the client wants to be paid. */
  readonly destination = new FormControl<CatalogueItem | null>(null, Validators.required);
  private readonly chosen = followControl(signal(this.destination), ({ value }) => value, null);
  /** The account is to be typed, not chosen from the client's. */
  readonly nonCurrentAccount = computed(() => {
    const registered = findDestination(this.lists()?.destinations ?? [], 'registered');
    return !!this.chosen() && this.chosen()?.id !== registered.id;
  });
  /** A client without accounts has chosen to type one: there is no other way to be paid. */
  readonly isOnlyTyped = signal(false);
  /** A client without accounts has yet to decide. */
  readonly hasNoAccounts = computed(() => !!this.lists() && this.accountsBank() === null && !this.isOnlyTyped());
  /** What is asked about a typed account, in the order of the screen. */
  abstract readonly fields: readonly AccountField[];
  readonly form = computed(() => accountForm(this.fields));
  readonly isComplete = followControl(this.form, ({ valid }) => valid, false);
  /** The account that was to be inscribed, and is so already. */
  readonly accountExist = signal<A | undefined>(undefined);

  protected abstract getAccounts(): Promise<Answer<AccountBanks<A>>>;
  /** Goes on with an account from the client's list, or else with the typed one. */
  abstract onConfirmWithdraw(account?: A): Promise<void>;
  abstract readonly goBack: () => void;

  /** Without accounts of their own, clients type one, where a flow lets them. */
  readonly goNoCurrentAccount?: () => void = () => {
    this.destination.setValue(findDestination(this.lists()!.destinations, 'typed'));
    this.isOnlyTyped.set(true);
  };

  /** Who doesn't want to type an account looks for another transaction. */
  readonly leave = async (): Promise<void> => {
    await this.router.navigateByUrl(constants.endpoints.consolidated_position_summary);
    await this.dialogs.showTransfersAporte(this.others);
  };

  /** The last key and the tap may come together: the form is judged at the tap. */
  readonly onConfirmTyped = async (): Promise<void> => {
    if (this.form().valid) await this.onConfirmWithdraw();
  };

  /** The account that is inscribed already takes the place of the typed one. */
  readonly onContinueExistAccount = async (): Promise<void> => {
    const account = this.accountExist();
    this.accountExist.set(undefined);
    await this.onConfirmWithdraw(account);
  };

  protected async load(): Promise<unknown[]> {
    const [accounts, ...catalogues] = await Promise.all([
      this.askAccounts(),
      this.flow.getOptionsDestination(),
      this.flow.getDocumentType(),
      this.flow.getAccountTypes(),
      this.flow.getBanks(),
    ]);
    const useless = [...accounts, ...catalogues.filter((answer) => !itemsOf(answer))];
    if (useless.length > 0) return useless;
    const [destinations, documentsType, accountsType, banks] = catalogues.map((answer) => itemsOf(answer)!);
    this.lists.set({
      destinations,
      documentsType: filterDocument(documentsType),
      accountsType: accountsType.filter(({ id }) => id !== ELECTRONIC_DEPOSIT),
      banks,
    });
    const wanted = findDestination(destinations, this.accountsBank() ? 'registered' : 'typed');
    const first = destinations.includes(wanted) ? wanted : destinations[0];
    this.destination.setValue(this.flow.getDataTransaction().destination ?? first);
    return [];
  }

  /** Gives the answer if it doesn't tell the client's accounts: only `null` says that there are none. */
  private async askAccounts(): Promise<unknown[]> {
    if (this.accountsBank() !== undefined) return [];
    const answer = await this.getAccounts();
    const accounts = failed(answer) ? undefined : answer.accountBankResponse?.data;
    if (accounts !== null && !accounts?.length) return [answer];
    this.accountsBank.set(accounts);
    return [];
  }

  // Nobody calls what follows.

  /** Tells that nobody can be paid there, and leaves the flow. */
  displayModal(): Promise<void> {
    return this.dialogs.displayModalRestrictiveList(() =>
      this.flow.goBackListAccount(constants.endpoints.consolidated),
    );
  }
}

/** The catalogue's item for a way to be paid; by its place, where the bank has given its items other ids. */
export function findDestination(items: CatalogueItem[], way: keyof typeof DESTINATION): CatalogueItem {
  const ids: (string | undefined)[] = Object.values(DESTINATION);
  const others = items.some(({ id }) => ids.includes(id)) ? [] : items;
  const place = way === 'registered' ? 0 : 1;
  return items.find(({ id }) => id === DESTINATION[way]) ?? others[place] ?? { id: DESTINATION[way] };
}
