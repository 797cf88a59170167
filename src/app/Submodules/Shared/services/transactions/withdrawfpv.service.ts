import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { outcomeOf, Outcome } from '@shared/utils/models/transactions/transactions-fic';
import { TransactionsWithFICService } from '@shared/utils/models/transactions/transactions-with-fic';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { EMPTY, firstValueFrom, map, Observable } from 'rxjs';
import type { Catalogue, CatalogueItem } from '../catalogue/catalogue.service';
import { DynatraceInformationService } from '../dynatrace/dynatrace-information.service';
import { labelOf } from '../fpv/pension-names';
import { Answer, answerOf, failed, HttpCustomService } from '../http/http-custom.service';
import { StorageService } from '../storage/storage.service';
import { UtilsService } from '../utils/utils.service';
import type { AccountAlert } from './contributions-modals.service';
import { NOBODY, Visit } from '../visit/visit.service';
import { PensionClaimService } from './pension-claim.service';
import {
  cancelOrder,
  ClaimLiquidation,
  FpvWithdrawalAccount,
  hasClaim,
  judgeLiquidation,
  judgePayment,
  liquidationOrder,
  PaymentAnswer,
  PensionWithdrawalData,
  registeredPayment,
  typedPayment,
} from './pension-withdrawal-order';

/** The client's pension accounts, or why nothing can be withdrawn from them. */
export interface FpvWithdrawalBasicInfo {
  error?: { message?: string } | null;
  exemptIndicator?: boolean | null;
  maxAmount?: number | null;
  totalBalanceAccounts?: number;
  accounts?: FpvWithdrawalAccount[] | null;
}

const { servicePaths } = constants;
const { withdrawals } = constants.endpoints.transactions.fpv;

/**
 * The withdrawal from the pension fund. Before the client confirms it, the bank works it out: that claim stays open there
 * until it is paid, or the client gives up.
 */
@Injectable({ providedIn: 'root' })
export class WithdrawfpvService extends TransactionsWithFICService<PensionWithdrawalData> {
  private readonly http = inject(HttpCustomService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly storage = inject(StorageService);
  private readonly claims = inject(PensionClaimService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  readonly home = withdrawals.home;
  protected override readonly lastPage = withdrawals.result;

  getTypesWithdraw(): Promise<Answer<Catalogue>> {
    return this.once('DigitalTipoRetiroPensiones', () => this.catalogues.getCatalogs('DigitalTipoRetiroPensiones'));
  }

  getWithdrawPayDays(): Promise<Answer<Catalogue>> {
    return firstValueFrom(this.catalogues.getCatalogs('DiaDePago'));
  }

  /** In which order contributions can be used up. */
  getTypesExhaustionMechanism(): Promise<Answer<Catalogue>> {
    return this.once('DigitalMecanismoAgotamiento', () => this.catalogues.getCatalogs('DigitalMecanismoAgotamiento'));
  }

  /** The pension fund has a list of document types of its own. */
  override getDocumentType(): Promise<Answer<Catalogue>> {
    return this.once('TipoDocumentoFVP', () =>
      this.catalogues
        .getNewCatalogWithDigital({ flow: 'fvp' })
        .pipe(map((answer) => (failed(answer) ? answer : (answer.data ?? { catalogName: '', items: [] })))),
    );
  }

  getAccountsBankFPV() {
    return firstValueFrom(this.transactions.getAccountBanksFPV());
  }

  /** The client's accounts as a type of withdrawal and, once it is chosen, a pay day show them. */
  getAccounts(type: CatalogueItem, payDay?: CatalogueItem | null): Observable<Answer<FpvWithdrawalBasicInfo>> {
    const query = buildQueryStringByObject({ payDay: payDay?.id, withdrawalType: type.id });
    return this.http.get(`${this.base}${servicePaths.fpv.apiBasicInfoWithdraw}${query}`);
  }

  /** Whether a withdrawal is still open, after the client's last one was given up. Then no other one begins. */
  validateTransactionPending(): Promise<Answer<{ claimPending?: unknown }>> {
    return this.claims.isPending();
  }

  /** Until when the collecting portfolio pays on the same day; nothing where the bank doesn't say. */
  async getClosingTime(): Promise<string> {
    const request = this.http.get<{ closingTime?: string }>(`${this.base}${servicePaths.apiVerifyPendingTransactions}`);
    return (await answerOf(request))?.closingTime ?? '';
  }

  /** Starts a withdrawal from one of the accounts. */
  async onInitStartWithdrawFPV(
    account: FpvWithdrawalAccount,
    { accounts, exemptIndicator, maxAmount }: FpvWithdrawalBasicInfo,
  ): Promise<void> {
    const accountLabel = labelOf(account, accounts ?? []);
    this.start({ account, accountLabel, isExempt: !!exemptIndicator, maximum: maxAmount });
    await this.router.navigateByUrl(withdrawals.detail);
  }

  /** Keeps what the client wants to withdraw. Where it goes is asked anew. */
  onSelectAmounts(data: Partial<PensionWithdrawalData>): Promise<void> {
    const payee = { destination: undefined, accountBank: undefined, typed: undefined };
    return this.goOn({ ...data, ...payee, responseLiquidation: undefined }, withdrawals.bank);
  }

  /** Has the bank work the withdrawal to this bank account out, and shows what arrives. An unknown outcome shows nothing. */
  async onClaimLiquidation(
    payee: Pick<Partial<PensionWithdrawalData>, 'destination' | 'accountBank' | 'typed'>,
  ): Promise<Outcome['state'] | undefined> {
    const { accountBank, typed, destination } = payee;
    this.keep({ accountBank, typed, destination, responseLiquidation: undefined });
    // Who leaves before the bank is asked opens no claim.
    const isReady = await this.atTap(() => this.loading.during(() => this.claims.ready().then(() => true)));
    if (!isReady) return undefined;
    const outcome = await this.atTap(() => this.loading.during(() => this.liquidate()));
    if (outcome?.state === 'done') await this.goOn({ responseLiquidation: outcome.answer }, withdrawals.confirm);
    if (outcome?.state === 'refused') await this.goToResult(outcome, withdrawals.result);
    return outcome?.state;
  }

  /** Sends the withdrawal that is on screen for payment, and shows how it ended. */
  async onWithdraw(): Promise<Outcome<PaymentAnswer> | undefined> {
    const data = this.getDataTransaction();
    if (!hasClaim(data)) {
      await this.router.navigateByUrl(this.home);
      return undefined;
    }
    const isTyped = !data.accountBank;
    const outcome = await this.send<PaymentAnswer>(
      async () => {
        const { apiConfirmPayment, apiConfirmClaimPayment } = servicePaths.fpv;
        if (!isTyped) return this.claims.pay(this.order(apiConfirmClaimPayment, registeredPayment(data)));
        const username = await this.storage.get<string>(constants.config.NAME_USERNAME);
        return this.claims.pay(this.order(apiConfirmPayment, typedPayment(data, username)));
      },
      (answer) => judgePayment(answer, isTyped),
    );
    if (!outcome) return undefined;
    // A claim is paid or refused once. After a refusal the bank works out a new one.
    if (outcome.state === 'refused') {
      this.keep({ responseLiquidation: undefined });
      await this.claims.keepUnpaid();
    }
    await this.goToResult(outcome, withdrawals.result);
    return outcome;
  }

  /** "Cancelar" gives an open claim up, too. */
  override cancelTransaction(): void {
    super.cancelTransaction(() => {
      this.monitoring.enterAction('Cancel withdrawfvp');
      void this.claims.giveUp();
    });
  }

  /** Leaves the flow for another page. An open claim is given up first. */
  readonly leave = async (route: string): Promise<void> => {
    const page = this.router.url;
    await this.loading.during(() => this.claims.giveUp());
    if (this.router.url === page) await this.router.navigateByUrl(route);
  };

  /** The answer is followed to its end, also past a log-out: only then can the claim be given up. */
  private liquidate(): Promise<Outcome<ClaimLiquidation>> {
    const data = this.getDataTransaction();
    return this.claims.open(cancelOrder(data), async () => {
      const request = this.order<ClaimLiquidation>(servicePaths.fpv.apiGetLiquidation, liquidationOrder(data), NOBODY);
      return outcomeOf(await firstValueFrom(request), judgeLiquidation);
    });
  }

  private order<A>(path: string, body: object, visit?: Visit): Observable<Answer<A>> {
    return this.http.post<A>(`${this.base}${path}`, body, null, { isOrder: true, visit });
  }

  // Nobody calls what follows.

  /** What the client should know of an account before a withdrawal. The bank has no such alerts yet. */
  validateAlerts(): Observable<AccountAlert> {
    return EMPTY;
  }

  /** Shows an alert. From there the client can start the withdrawal all the same. */
  showModalAlerts(account: FpvWithdrawalAccount, info: FpvWithdrawalBasicInfo, text: string): Promise<void> {
    return this.dialogs.displayModalAlertsFPV(() => this.onInitStartWithdrawFPV(account, info), text);
  }

  /** Leads to the registration of a bank account. */
  async goRegisterAccountFPV(route: string = withdrawals.holder): Promise<void> {
    await this.router.navigateByUrl(route);
  }
}
