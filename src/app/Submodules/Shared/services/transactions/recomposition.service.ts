import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { linksOfAlternative } from '@shared/utils/config/fpv-links';
import { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { EMPTY, firstValueFrom, Observable, Subject } from 'rxjs';
import { Catalogue, CatalogueItem, CatalogueService, CmsContent } from '../catalogue/catalogue.service';
import { labelOf } from '../fpv/pension-names';
import { Answer, answerOf, failed, failureOf, HttpCustomService, isTold, statusOf } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';
import type { AccountAlert } from './contributions-modals.service';
import {
  judgeRecomposition,
  RecompositionAccount,
  RecompositionAnswer,
  RecompositionData,
  RecompositionOrder,
} from './recomposition-order';
import { PensionClaimService } from './pension-claim.service';
import type { Distribution } from './recomposition-rules';

/** The client's pension accounts, seen by one type of balance. */
export interface RecompositionInfo {
  totalBalance?: number;
  accountsRecomposition?: RecompositionAccount[];
}

/** How far a client is with a distribution, and by which choices. */
export interface RecompositionSummary {
  summaryRecomposition: Distribution;
  /** By percent or by amount. */
  typeRecomposition?: CatalogueItem;
  recompositionTypes: CatalogueItem[];
  dataTransaction: Readonly<Partial<RecompositionData>>;
  /** Whether the account has enough for what was entered. */
  availableBalanceSummary: boolean;
}

/** What a client has to have read before money goes into new portfolios. An address that is not to be had is empty. */
export interface RecompositionDocuments {
  portfolios: string[];
  /** The portfolios' prospectuses. */
  brochures: Readonly<Record<string, string>>;
  /** The fund's regulation. */
  regulation: string;
}

/** The account as a type of balance shows it, that it has none of this type, or the answer that was of no use. */
export type BalanceView = { account: RecompositionAccount } | { isEmpty: true } | { useless: unknown };

const { servicePaths } = constants;
const routes = constants.endpoints.transactions.fpv.recomposition;
const REFUSED = 400;
/** The bank names its documents and texts after the portfolios. */
const keyOf = (name: string) => name.replaceAll(' ', '_');

/** The new distribution of a pension account over its portfolios. */
@Injectable({ providedIn: 'root' })
export class RecompositionService extends TransactionsFIC<RecompositionData> {
  private readonly catalogues = inject(CatalogueService);
  private readonly claims = inject(PensionClaimService);
  private readonly http = inject(HttpCustomService);
  private readonly user = inject(UserService);
  private readonly utils = inject(UtilsService);
  private readonly base = this.utils.getBaseUrl('portal');
  private typesBalance?: Catalogue;
  readonly home = routes.home;
  protected override readonly lastPage = routes.result;
  /** Tells whoever wants to know how far the client is with the distribution. */
  readonly fixSummaryCard = new Subject<RecompositionSummary>();

  /** The types of balance. They are kept once they have come. */
  async getTypesBalance(): Promise<Answer<Catalogue>> {
    if (this.typesBalance) return this.typesBalance;
    const answer = await firstValueFrom(this.catalogues.getCatalogs('DigitalTipoSaldoRecomponer'));
    if (!failed(answer) && answer.items?.length) this.typesBalance = answer;
    return answer;
  }

  /** By percent or by amount. */
  getTypesRecomposition(): Promise<Answer<Catalogue>> {
    return firstValueFrom(this.catalogues.getCatalogs('DigitalFormatoRecomponer'));
  }

  async getAccounts(type: CatalogueItem): Promise<Answer<RecompositionInfo>> {
    const query = { balanceCodeType: type.id, accountVyk: await this.user.getActualVykAccount() };
    return this.get(servicePaths.fpv.apiBasicInfoRecomposition, query);
  }

  /** Whether a withdrawal is still open, after the client's last one was given up. Then nothing else begins. */
  validateTransactionPending(): Promise<Answer<{ claimPending?: unknown }>> {
    return this.claims.isPending();
  }

  /** Starts a recomposition of one of the accounts. */
  async onInitStartRecompositionFPV(
    account: RecompositionAccount,
    { accountsRecomposition }: RecompositionInfo,
    balanceCodeType: CatalogueItem,
  ): Promise<void> {
    const accountLabel = labelOf(account, accountsRecomposition ?? []);
    this.start({ account, accountLabel, balanceCodeType, wholeBalance: balanceCodeType });
    await this.router.navigateByUrl(routes.detail);
  }

  /** Asks whether the account can be recomposed by another type of balance, and how it looks then. */
  async getBalance(type: CatalogueItem): Promise<BalanceView> {
    const { accountCode } = this.dataTransaction.account!;
    const query = { accountNumber: accountCode, balanceCodeType: type.id };
    const check = await this.get<{ severity?: unknown }>(servicePaths.fpv.apiInitalValidateRecomposition, query);
    if (Array.isArray(check)) return { useless: check };
    return check.severity === REFUSED ? { isEmpty: true } : this.getAccount(type);
  }

  /** Asks for the account's present figures. The bank lists the accounts that have something of this type. */
  async getAccount(type: CatalogueItem): Promise<BalanceView> {
    const info = await this.getAccounts(type);
    const accounts = failed(info) ? undefined : info.accountsRecomposition;
    if (!accounts) return { useless: info };
    const account = accounts.find(({ accountCode }) => accountCode === this.dataTransaction.account?.accountCode);
    return account ? { account } : { isEmpty: true };
  }

  /** Keeps another type of balance. What was entered for the one before goes. */
  onSelectBalance(account: RecompositionAccount, balanceCodeType: CatalogueItem): void {
    this.keep({ account, balanceCodeType, entries: undefined, changed: undefined, order: undefined });
  }

  /** Has the bank check an order. */
  validateRecomposition(order: RecompositionOrder): Promise<Answer<{ minorTime?: string }>> {
    return firstValueFrom(this.http.post(`${this.base}${servicePaths.fpv.apiValidateRecomposition}`, order));
  }

  /** Shows an order that the bank has checked. */
  onValidated(data: Partial<RecompositionData>): Promise<void> {
    return this.goOn(data, routes.confirm);
  }

  /** Sends the order that is on screen, and shows how it ended. */
  async saveRecomposition(): Promise<void> {
    const { order } = this.dataTransaction;
    const url = `${this.base}${servicePaths.fpv.apiSaveRecomposition}`;
    const outcome = await this.send<RecompositionAnswer>(
      async () => this.http.post(url, order, undefined, { isOrder: true }),
      judgeRecomposition,
    );
    if (outcome) await this.goToResult(outcome, routes.result);
  }

  /** What a portfolio is about, as HTML. */
  async getDescription(name: string): Promise<string> {
    return (await answerOf(this.catalogues.getTexts<Partial<CmsContent>>(keyOf(name))))?.body ?? '';
  }

  /**
   * The documents about these portfolios. The bank is asked for addresses that the deployment doesn't have. Only a refusal
   * means that there is none; any other failure is given back: nobody accepts what the bank couldn't show.
   */
  async getDocuments(portfolios: string[]): Promise<Answer<RecompositionDocuments>> {
    const getBrochure = async (name: string) =>
      linksOfAlternative(name)?.brochure || (await this.getConditionsUrl('Folleto_Descriptivo', keyOf(name)));
    const addresses = await Promise.all([
      environment.FPV_REGULATION || this.getConditionsUrl('Reglamento', 'FONDO_PENSIONES_VOLUNTARIAS'),
      ...portfolios.map(getBrochure),
    ]);
    const failure = addresses.find((address) => failed(address));
    if (failure) return failure;
    const [regulation, ...brochures] = addresses as string[];
    const named = portfolios.map((name, index) => [name, brochures[index]]);
    return { portfolios, regulation, brochures: Object.fromEntries(named) };
  }

  private async getConditionsUrl(documentType: string, fatherFund: string): Promise<Answer<string>> {
    const path = `${servicePaths.apiGetConditionFunds}${buildQueryStringByObject({ documentType, fatherFund })}`;
    const url = `${this.utils.getBaseUrl('web')}${path}`;
    const answer = await firstValueFrom(this.http.get<{ urlDocument?: string }>(url));
    if (!failed(answer)) return answer.urlDocument ?? '';
    return isTold(answer) || statusOf(failureOf(answer)) === undefined ? answer : '';
  }

  private get<A>(path: string, query = {}): Promise<Answer<A>> {
    return firstValueFrom(this.http.get<A>(`${this.base}${path}${buildQueryStringByObject(query)}`));
  }

  // Nobody calls what follows.

  /** What the client should know of an account before a new distribution. The bank has no such alerts yet. */
  validateAlerts(): Observable<AccountAlert> {
    return EMPTY;
  }

  /** Shows an alert. From there the client can begin all the same. */
  showModalAlerts(
    account: RecompositionAccount,
    info: RecompositionInfo,
    balanceCodeType: CatalogueItem,
    text: string,
  ): Promise<void> {
    const start = () => this.onInitStartRecompositionFPV(account, info, balanceCodeType);
    return this.dialogs.displayModalAlertsFPV(start, text);
  }
}
