import { Component, computed, effect, ElementRef, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { ModalErrorGenericComponent } from '@commons/components/dialogs/modal-error-generic/modal-error-generic.component';
import type { SegmentTab } from '@commons/components/tabbar/tabbar';
import type { Catalogue, CatalogueItem } from '@shared/services/catalogue/catalogue.service';
import { Answer, isTold } from '@shared/services/http/http-custom.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { PositionService } from '@shared/services/position/position.service';
import {
  hasSameFigures,
  isPercent,
  RecompositionAccount,
  RecompositionData,
  toOrder,
} from '@shared/services/transactions/recomposition-order';
import {
  changedOf,
  distribute,
  Entry,
  heldEntries,
  isHeld,
  openEntries,
  Position,
  RecompositionAlternative,
  resetHeld,
  toAmounts,
} from '@shared/services/transactions/recomposition-rules';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { textMap } from '@shared/services/translate/texts';
import { StepPage } from '@shared/utils/models/transactions/step-page';
import { outcomeOf } from '@shared/utils/models/transactions/transactions-fic';
import { judge } from '@shared/utils/models/transactions/verdict';
import { sentenceCase } from '@shared/utils/texts';
import { ModalConditionsRecompComponent } from './modal-conditions-recomp.component';

/** Only of this type the bank's word for "nothing" has a text of its own. */
const EXEMPT = 'EXENTO';
const NO_EXEMPT = 'transactions.fpv.labels.recomposition.details.ERROR_EXEMPT';
const NO_SUCH = 'transactions.fpv.labels.recomposition.details.ERROR_TYPE';

const itemsOf = (answer: Answer<Catalogue>): CatalogueItem[] => ('items' in answer && answer.items) || [];

/** The second step of a recomposition: how much shall lie in which portfolio. */
@Component({
  selector: 'app-recomposition-detail',
  standalone: false,
  templateUrl: './detail.page.html',
  styleUrl: './detail.page.scss',
})
export class DetailPage extends StepPage {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modals = inject(ModalService);
  private readonly position = inject(PositionService);
  protected readonly flow = inject(RecompositionService);
  /** What the step begins with: the account, and what was entered if the client comes back. */
  protected readonly data = this.flow.getDataTransaction();

  protected readonly account = signal(this.data.account!);
  protected readonly entries = signal(this.data.entries ?? heldEntries(this.data.account!.alternativesRecomposition));
  protected readonly lists = signal<{ balances: CatalogueItem[]; formats: CatalogueItem[] } | undefined>(undefined);
  protected readonly balance = new FormControl(this.data.balanceCodeType!, { nonNullable: true });
  protected readonly format = new FormControl<CatalogueItem | undefined>(undefined, { nonNullable: true });
  /** Whether the fields hold percents. */
  protected readonly isShare = signal(true);
  /** The language key of why the account can't be recomposed by the type of balance that was chosen last. */
  protected readonly refusal = signal('');

  protected readonly distribution = computed(() =>
    distribute(this.entries(), this.account().totalBalance, this.isShare()),
  );
  /** The portfolios that are neither held nor opened. */
  protected readonly available = computed(() => {
    const listed = this.entries().map(({ alternative }) => alternative);
    return (this.account().alternativesRecomposition ?? []).filter(
      (found) => !isHeld(found) && !listed.includes(found),
    );
  });
  protected readonly ticked = signal<readonly RecompositionAlternative[]>([]);

  protected readonly tabs: SegmentTab[] = [
    { labelCode: 'transactions.fpv.labels.recomposition.details.ALTERNATIVES_ACTIVE', value: 'active', text: '' },
    { labelCode: 'transactions.fpv.labels.recomposition.details.ALTERNATIVES_AVAILABLE', value: 'available', text: '' },
  ];
  protected readonly selectedTab = signal(this.tabs[0]);
  protected readonly dataDate = signal<Date | undefined>(undefined);
  protected readonly balanceTexts = textMap({
    label_select: 'transactions.fpv.labels.recomposition.details.LABEL',
    error_select: 'transactions.fpv.labels.ammount.SELECT_AMMOUNT_ERROR',
  });
  protected readonly formatTexts = textMap({
    label_select: 'transactions.fpv.labels.cancel.details.LABEL_SELECT_RECO',
    error_select: 'transactions.fpv.labels.cancel.details.LABEL_SELECT_DAY_ERROR',
  });

  constructor() {
    super();
    effect(() => {
      const summaryRecomposition = this.distribution();
      this.flow.fixSummaryCard.next({
        summaryRecomposition,
        typeRecomposition: this.format.value,
        recompositionTypes: this.lists()?.formats ?? [],
        dataTransaction: this.flow.getDataTransaction(),
        availableBalanceSummary: !summaryRecomposition.isExceeded,
      });
    });
  }

  protected async load(): Promise<unknown[]> {
    this.dataDate.set(await this.position.getDataDate());
    const answers = await Promise.all([this.flow.getTypesBalance(), this.flow.getTypesRecomposition()]);
    const [balances, formats] = answers.map(itemsOf);
    const format = this.data.format ?? formats.find(isPercent);
    if (!balances.length || !formats.length || !format) return answers;
    this.format.setValue(format);
    this.isShare.set(isPercent(format));
    this.lists.set({ balances, formats });
    return [];
  }

  /** The bank shouts the names of its types. */
  protected readonly sentence = sentenceCase;

  protected readonly goBack = (): void => this.flow.goToBack(this.flow.home);

  /** Shows the account by another type of balance, if the bank agrees. Otherwise everything stays, the choice too. */
  protected async onSelectBalance(balance: CatalogueItem): Promise<void> {
    const { balanceCodeType } = this.flow.getDataTransaction();
    if (balance.id === balanceCodeType?.id) return;
    this.refusal.set('');
    const change = await this.flow.atTap(() => this.loading.during(() => this.flow.getBalance(balance)));
    if (change && 'account' in change) {
      this.show(change.account, balance);
      return;
    }
    // Also where the client has gone elsewhere meanwhile: the select says what the order is about.
    this.balance.setValue(balanceCodeType!);
    if (!change) return;
    if ('isEmpty' in change) this.refusal.set(balance.id === EXEMPT ? NO_EXEMPT : NO_SUCH);
    else await this.offerRetry(change.useless, () => this.onSelectBalance(balance));
  }

  /** Begins anew with these figures. */
  private show(account: RecompositionAccount, balance: CatalogueItem): void {
    this.flow.onSelectBalance(account, balance);
    this.balance.setValue(balance);
    this.account.set(account);
    this.entries.set(heldEntries(account.alternativesRecomposition));
    this.ticked.set([]);
  }

  protected onSelectFormat(): void {
    const isShare = isPercent(this.format.value);
    if (isShare === this.isShare()) return;
    this.entries.set(toAmounts(this.distribution().positions));
    this.isShare.set(isShare);
  }

  protected onSelectTab(tab: SegmentTab): void {
    if (tab.value === this.selectedTab().value) return;
    this.selectedTab.set(tab);
    this.entries.update(resetHeld);
  }

  protected onType({ alternative }: Entry, value: number): void {
    const typed = { value, isShare: this.isShare() };
    this.entries.update((entries) =>
      entries.map((entry) => (entry.alternative === alternative ? { ...entry, typed } : entry)),
    );
  }

  protected onTick(alternative: RecompositionAlternative): void {
    this.ticked.update((ticked) =>
      ticked.includes(alternative) ? ticked.filter((other) => other !== alternative) : [...ticked, alternative],
    );
  }

  protected readonly onInvest = (): void => this.addNewActiveAlternative(this.ticked());

  /** Puts portfolios among those that get money: in the order of their list, and each once, however often it is asked for. */
  protected addNewActiveAlternative(wanted: readonly RecompositionAlternative[]): void {
    const opened = this.available().filter((alternative) => wanted.includes(alternative));
    this.entries.update((entries) => openEntries(entries, opened));
    this.ticked.set([]);
    this.onSelectTab(this.tabs[0]);
    // The button goes with its list. Who listens goes on from the list that now shows.
    this.host.querySelector<HTMLElement>('[role="tab"]')?.focus({ preventScroll: true });
  }

  /** Has the distribution that is on screen checked. Before money goes into a new portfolio, its terms are accepted. */
  protected readonly onContinue = async (): Promise<void> => {
    const { isComplete, positions } = this.distribution();
    if (!isComplete) return;
    const changed = changedOf(positions);
    if (changed.length === 0) {
      await this.dialogs.displayModalByUnchanged();
      return;
    }
    const opened = changed
      .filter(({ isNew }) => isNew)
      .map(({ alternative }) => alternative.nombreAlternativaInversion);
    if (opened.length === 0) {
      await this.validate(this.freeze(changed));
      return;
    }
    const documents = await this.flow.atTap(() => this.loading.during(() => this.flow.getDocuments(opened)));
    if (!documents) return;
    if (Array.isArray(documents)) {
      await this.offerRetry(documents, this.onContinue);
      return;
    }
    await this.modals.presentModal(
      {
        component: ModalConditionsRecompComponent,
        cssClass: 'modal-qor-transactions-cancelations modal-qor-display',
      },
      { ...documents, okButton: () => this.validate(this.freeze(changed, documents.brochures)) },
    );
  };

  /** All that the next step and the bank get. */
  private freeze(
    changed: readonly Position[],
    brochures?: Readonly<Record<string, string>>,
  ): Partial<RecompositionData> {
    const format = this.format.value;
    const order = toOrder({ ...this.flow.getDataTransaction(), format }, changed, brochures);
    return { format, entries: this.entries(), changed, order };
  }

  private async validate(data: Partial<RecompositionData>): Promise<void> {
    const answer = await this.flow.atTap(() => this.loading.during(() => this.flow.validateRecomposition(data.order!)));
    if (!answer) return;
    const { state, answer: checked } = outcomeOf(answer, judge);
    if (state === 'done') await this.flow.onValidated({ ...data, minorTime: checked?.minorTime });
    else if (state === 'refused' && !isTold(answer)) await this.review();
    else await this.offerRetry(answer, () => this.validate(data));
  }

  /** The bank has refused a distribution. Mostly balances have changed meanwhile: the client goes on with the new ones. */
  private readonly review = async (): Promise<void> => {
    const balance = this.flow.getDataTransaction().balanceCodeType!;
    const present = await this.flow.atTap(() => this.loading.during(() => this.flow.getAccount(balance)));
    if (!present) return;
    if ('useless' in present) await this.offerRetry(present.useless, this.review);
    else if ('isEmpty' in present) {
      await this.dialogs.displayModalByChangedBalances();
      this.goBack();
    } else if (hasSameFigures(this.account(), present.account)) await this.tellRefusal();
    else {
      this.show(present.account, balance);
      await this.dialogs.displayModalByChangedBalances();
    }
  };

  /** The bank doesn't say why it refuses a distribution: whom to ask. */
  private async tellRefusal(): Promise<void> {
    const text = (key: string) => this.texts.instant(key);
    const modal = await this.modals.presentModal(
      { component: ModalErrorGenericComponent, cssClass: 'modal-qor-generic' },
      {
        title: text('transactions.fpv.labels.recomposition.details.refused.TITLE'),
        message: text('transactions.fpv.labels.recomposition.details.refused.TEXT'),
        buttonParams: { label: text('general.config.labels.CLOSE'), action: () => modal.dismiss() },
      },
    );
  }
}
