import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable, of, ReplaySubject, switchMap } from 'rxjs';
import { DateService } from '../date/date.service';
import { Answer, HttpCustomService, HttpRequestOptions, isTold } from '../http/http-custom.service';
import { StorageService } from '../storage/storage.service';
import { groupOf } from './product-groups';
import type { ConsolidatedPosition, ProductGroup } from './records';
import { UtilsService } from '../utils/utils.service';
import { VisitService } from '../visit/visit.service';

/** Where a product group's page is, and its short title. */
export interface MarketRoute {
  url: string;
  title: string;
}

/** A product of the voluntary pension fund. */
export interface FpvProduct {
  product: string;
  productCode: string;
  balance: number;
  /** Its share of the pension, in percent. */
  percentage?: number;
  /** The name to show, where it is another one. */
  text?: string;
}

export interface FpvProducts {
  fundAlternatives?: { data?: FpvProduct[] };
}

/** Whose position is asked for; after a log-in no account is active yet. */
interface PositionAccounts {
  accountVyk?: string | null;
  originVyk?: string | null;
}

const { endpoints, servicePaths } = constants;
const { names } = constants.config.markets;

/** Asks the bank what the client holds. */
@Injectable({ providedIn: 'root' })
export class PositionService {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly dates = inject(DateService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  /** The position that was asked for before its page was there. */
  private ahead?: { url: string; answer: Observable<Answer<ConsolidatedPosition>> };

  constructor() {
    inject(VisitService).onEnd(() => this.forgetAhead());
  }

  /** Asks for a position, or gives the answer that was asked for ahead. `isWanted` says whether somebody still waits. */
  getConsolidatedPosition(
    accounts: PositionAccounts,
    isWanted: () => boolean = () => true,
  ): Observable<Answer<ConsolidatedPosition>> {
    const url = this.consolidatedUrl(accounts);
    const { ahead } = this;
    this.forgetAhead();
    if (ahead?.url !== url) return this.ask(url);
    // A failure of which the client has to hear comes again, and is told then.
    return ahead.answer.pipe(switchMap((answer) => (isTold(answer) && isWanted() ? this.ask(url) : of(answer))));
  }

  /**
   * Asks for the position while its page is on the way; the page's own question gets this answer. After a log-in the
   * address names no account: each log-in has to ask for itself.
   */
  askAhead(accounts: PositionAccounts): void {
    const url = this.consolidatedUrl(accounts);
    const answer = new ReplaySubject<Answer<ConsolidatedPosition>>(1);
    this.ahead = { url, answer };
    this.ask(url, { isAhead: true }).subscribe(answer);
  }

  /** An answer that its page has not collected is nobody's. */
  forgetAhead(): void {
    this.ahead = undefined;
  }

  /** The day of the data: the position is always that of the day before. */
  async getDataDate(): Promise<Date> {
    return this.dates.subtractDays(
      this.dates.today(),
      environment.CONSOLIDATED_POSITION_MODULE.GET_POSITION.DAYS_BEFORE,
    );
  }

  getInvestmentFundsDetailedPosition<T>(
    query: DetailedPositionQuery,
    options?: HttpRequestOptions,
  ): Observable<Answer<T>> {
    return this.detailed(servicePaths.apiDetailedPositionInvestmentFund, query, options);
  }

  getDetailInvestmentFundsVariableIncome<T>(
    query: DetailedPositionQuery,
    options?: HttpRequestOptions,
  ): Observable<Answer<T>> {
    return this.detailed(servicePaths.apiDetailedPositionVariableIncome, query, options);
  }

  getDetailInvestmentFundsFixedIncome<T>(
    query: DetailedPositionQuery,
    options?: HttpRequestOptions,
  ): Observable<Answer<T>> {
    return this.detailed(servicePaths.apiDetailedPositionFixedIncome, query, options);
  }

  getDetailDerivates<T>(query: DetailedPositionQuery, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.detailed(servicePaths.apiDetailedDerivates, query, options);
  }

  getDetailInvestmentFundsLiquidityOperations<T>(
    query: DetailedPositionQuery,
    options?: HttpRequestOptions,
  ): Observable<Answer<T>> {
    return this.detailed(servicePaths.apiDetailedPositionLiquidityOperations, query, options);
  }

  getAlternativesFPV(options?: HttpRequestOptions): Observable<Answer<FpvProducts>> {
    return this.detailed(servicePaths.apiFPVAlternatives, {}, options);
  }

  getAlternativesFPVAccounts<T>(productCode: string, options?: HttpRequestOptions): Observable<T[]> {
    return this.detailed<T[]>(servicePaths.apiFPVAccounts, { productCode }, options);
  }

  getAlternativesRentability<T>(accountFpv: string, options?: HttpRequestOptions): Observable<T[]> {
    return this.detailed<T[]>(servicePaths.apiFPVAlternativesRentability, { accountFpv }, options);
  }

  /** The pages of the product groups, by the group's name. A caller may change its copy. */
  getExtraDataMarkets(): Record<string, MarketRoute | undefined> {
    return {
      summary: { url: endpoints.consolidated_position_summary, title: 'Resumen' },
      [names.FIC]: { url: endpoints.consolidated_position_fic, title: 'Fic' },
      [names.VARIABLE]: { url: endpoints.consolidated_position_variable, title: 'Renta Variable' },
      [names.FIXED]: { url: endpoints.consolidated_position_fixed, title: 'Renta Fija' },
      [names.OPERATIONS]: { url: endpoints.consolidated_position_liquidity, title: 'Operaciones de Liquidez' },
      [names.DERIVATIVES]: { url: endpoints.consolidated_position_derivates, title: 'Derivados' },
      [names.WARRANTIES]: { url: endpoints.consolidated_position_derivates, title: 'Derivados' },
      [names.PORTFOLIO]: { url: endpoints.consolidated_position_portfolio, title: 'Cartera' },
      [names.FPV]: { url: endpoints.consolidated_position_voluntary, title: 'FPV' },
      [names.FPV_WITH_PLANS]: { url: endpoints.consolidated_position_voluntary, title: 'FPV' },
    };
  }

  /** The stored product group of that name; fails while none are stored. */
  async getDataBasicMarket(name: string): Promise<ProductGroup | undefined> {
    const markets = await this.storage.get<ProductGroup[]>(constants.config.NAME_DATA_MARKETS);
    if (!markets) throw null;
    return groupOf(markets, name);
  }

  private ask(url: string, options?: HttpRequestOptions): Observable<Answer<ConsolidatedPosition>> {
    return this.http.post(url, null, null, options);
  }

  private consolidatedUrl({ accountVyk, originVyk }: PositionAccounts): string {
    return `${this.base}${servicePaths.apiConsolidatedPosition}${buildQueryStringByObject({ accountVyk, originVyk })}`;
  }

  private detailed<T>(path: string, query: object, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.http.get(`${this.base}${path}${buildQueryStringByObject(query)}`, null, options);
  }

  // Nobody calls what follows.

  getDowloadPDF(request: Record<'period' | 'fiduciary' | 'account' | 'documentType', unknown>): Observable<unknown> {
    return this.http.post(`${this.base}${servicePaths.apiSavePDF}`, request);
  }
}
