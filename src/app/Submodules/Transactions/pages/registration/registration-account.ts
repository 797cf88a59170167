/*
 * Holds the form logic of the first two registration steps. The base class builds a form from the
 * fields a subclass lists and keeps the catalogues for its choices; HolderStep and BankingStep
 * fill both in load(), which returns the answers that brought no items, or an empty array on
 * success. What was entered goes to the flow through onNext, and a return to a step restores it
 * from there. In HolderStep a change of the holder's type rewrites the other fields, so the order
 * in which values are set matters.
 */
import { computed, Directive, inject, signal } from '@angular/core';
import { clientDocument, holderName, OWN_ACCOUNT } from '@shared/services/transactions/registration-order';
import type { RegistrationService } from '@shared/services/transactions/registration.service';
import { WithdrawalsService } from '@shared/services/transactions/withdrawals.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';
import { filterDocument } from '@shared/utils/documents';
import { followControl } from '@shared/utils/follow-control';
import { AccountField, accountForm, TypedAccount } from '@shared/utils/models/transactions/account-fields';
import { BankLists, ELECTRONIC_DEPOSIT, itemsOf } from '@shared/utils/models/transactions/bank-page-fic';
import { StepPage } from '@shared/utils/models/transactions/step-page';

const { config } = constants;
/** The bank with which the form begins. */
const FIRST_BANK = '10';

/** Base of the two steps in which the client describes the account to register. `registration-account.html` shows them. */
@Directive()
export abstract class RegistrationAccount extends StepPage {
  abstract readonly flow: RegistrationService;
  protected readonly catalogues = inject(WithdrawalsService);

  /** The step's place, and the language keys of its name and of what the way back leads to. */
  protected abstract readonly step: number;
  protected abstract readonly heading: string;
  protected abstract readonly back: string;
  protected readonly next: string = 'transactions.registration.NEXT';
  protected abstract readonly fields: readonly AccountField[];
  /**
   * Stays undefined until load() has both catalogues, and also when one of them is missing.
   */
  readonly lists = signal<Partial<BankLists> | undefined>(undefined);
  /**
   * Computed lazily because the subclass sets fields only after this initialiser has run. Since
   * fields is not a signal, the form is built once and then kept; subscriptions and entered values
   * stay with the same object.
   */
  readonly form = computed(() => accountForm(this.fields));
  protected readonly isComplete = followControl(this.form, ({ valid }) => valid, false);

  protected abstract readonly goBack: () => void;
  protected abstract readonly onNext: () => Promise<void>;

  /**
   * The raw value also contains disabled controls, which value would leave out.
   */
  protected get entered(): Partial<TypedAccount> {
    return this.form().getRawValue() as Partial<TypedAccount>;
  }
}

/** The first step: whose account it is. */
@Directive()
export abstract class HolderStep extends RegistrationAccount {
  private readonly storage = inject(StorageService);
  protected readonly step = 1;
  protected readonly heading = 'transactions.fic.labels.nonCurrent.HOLDER';
  protected readonly back = 'transactions.registration.ACCOUNTS';
  protected readonly fields: AccountField[] = [
    { name: 'holderType', id: 'registration_holderType' },
    { name: 'accountHolder', id: 'registration_accountHolder' },
    { name: 'documentsType', id: 'registration_documentsType' },
    { name: 'document', id: 'registration_document' },
    {
      name: 'confirmDocument',
      id: 'registration_confirmDocument',
      different: 'transactions.registration.DIFFERENT_DOCUMENT',
    },
  ];
  /** The client, as the holder of an account. */
  private client: Partial<TypedAccount> = {};

  /**
   * The fields of this class are set as soon as super() returns, so the form can be built on the
   * next line. The subscription has to exist before load() chooses a type of holder, because that
   * choice is what fills in the client's data.
   */
  constructor() {
    super();
    this.form().controls.holderType!.valueChanges.subscribe((type) => this.changeHolderType(type?.id));
  }

  protected async load(): Promise<unknown[]> {
    // Both values are read before stop() is called. Only a return from the confirmation keeps the
    // flow going; another entry stops what was left of an earlier one.
    const { backFromConfirm, dataTransaction } = this.flow.getDataTransactionConfirm();
    if (!backFromConfirm) this.flow.stop();
    const [holders, documents, name, username] = await Promise.all([
      this.catalogues.getHolderType(),
      this.catalogues.getDocumentType(),
      this.storage.get<string>(config.storage.USERNAME),
      this.storage.get<string>(config.NAME_USERNAME),
    ]);
    const [holderType, documentsType] = [itemsOf(holders), itemsOf(documents)];
    // Hands back only the answers without items. If the holder types arrive but the document types
    // don't, the result is an array with the documents' answer alone, and form and lists stay
    // untouched.
    if (!holderType || !documentsType) return [holders, documents].filter((answer) => !itemsOf(answer));
    const { letter, number } = clientDocument(username);
    // Must be set before the form is filled below: choosing the own account runs changeHolderType
    // at once, and that reads this object. If no document type has the client's letter,
    // documentsType is undefined and its field stays empty.
    this.client = {
      accountHolder: holderName(name),
      documentsType: documentsType.find(({ strAbreviatura }) => strAbreviatura === letter),
      document: number,
    };
    // The client's own type was looked up in the full list; only the filtered one is offered for
    // choice.
    this.lists.set({ holderType, documentsType: filterDocument(documentsType) });
    // A reset goes through the controls in the form's order, and holderType emits on its turn,
    // which makes changeHolderType overwrite the others. It has to stand before them, so that the
    // stored values are written last and remain.
    if (backFromConfirm && dataTransaction.holderType) this.form().reset(dataTransaction);
    else this.form().controls.holderType!.setValue(holderType.find(({ id }) => id === OWN_ACCOUNT) ?? null);
    return [];
  }

  /** Who leaves here begins anew the next time. */
  protected readonly goBack = (): void => {
    this.flow.goToBack(this.flow.routes.home);
    this.flow.stop();
  };
  protected readonly onNext = (): Promise<void> => this.flow.onSelectHolder(this.entered);

  /** The client's own data are filled in, but for the number's repetition; those of others are to be typed. */
  private changeHolderType(id: string | undefined): void {
    // For an id other than the own account, and for none at all, the three values are undefined,
    // and a reset with undefined empties the field.
    const { documentsType, accountHolder, document } = id === OWN_ACCOUNT ? this.client : {};
    const { controls } = this.form();
    controls.documentsType!.reset(documentsType);
    controls.accountHolder!.reset(accountHolder);
    controls.document!.reset(document);
    controls.confirmDocument!.reset();
  }
}

/** The second step: which account it is. */
@Directive()
export abstract class BankingStep extends RegistrationAccount {
  protected readonly step = 2;
  protected readonly heading = 'transactions.fic.labels.nonCurrent.ENTITY';
  protected readonly back = 'transactions.fic.labels.nonCurrent.HOLDER';
  protected readonly fields: AccountField[] = [
    { name: 'banks', id: 'registration_banks' },
    { name: 'accountsType', id: 'registration_accountsType' },
    { name: 'accountNumber', id: 'registration_accountNumber', isLettered: true },
    {
      name: 'confirmAccountNumber',
      id: 'registration_confirmAccountNumber',
      isLettered: true,
      different: 'transactions.registration.DIFFERENT_NUMBER',
    },
  ];
  /** Whether electronic deposits can be registered. */
  protected readonly hasDeposits: boolean = true;
  /** Whether the form begins with a bank and a type of account. */
  protected readonly hasFirstChoices: boolean = true;

  /**
   * Fills the choices first and then the form, with earlier entries taking precedence over
   * preselected ones. As in the first step, a missing catalogue ends the method before anything is
   * set.
   */
  protected async load(): Promise<unknown[]> {
    const answers = await Promise.all([this.catalogues.getBanks(), this.catalogues.getAccountTypes()]);
    const [banks, types] = answers.map(itemsOf);
    if (!banks || !types) return answers.filter((answer) => !itemsOf(answer));
    // With hasDeposits true nothing is dropped. With false, a list of savings, electronic deposit
    // and current becomes savings and current.
    const accountsType = types.filter(({ id }) => this.hasDeposits || id !== ELECTRONIC_DEPOSIT);
    this.lists.set({ banks, accountsType });
    const entered = this.flow.getDataTransaction();
    // The type comes from the filtered list, so an excluded deposit can't be preselected. If
    // FIRST_BANK isn't among the banks, the bank stays empty.
    const first = { banks: banks.find(({ idUnity }) => idUnity === FIRST_BANK), accountsType: accountsType[0] };
    // An account number shows that this step was completed before, and then the entries are
    // restored even where hasFirstChoices is false. Otherwise the reset sets bank and type and
    // leaves both number fields empty.
    if (entered.accountNumber) this.form().reset(entered);
    else if (this.hasFirstChoices) this.form().reset(first);
    return [];
  }

  protected readonly goBack = (): void => this.flow.goToBack(this.flow.routes.holder);
  protected readonly onNext = (): Promise<void> => this.flow.onSelectAccount(this.entered);
}
