import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable } from 'rxjs';
import { DateService } from '../date/date.service';
import { Answer, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { StorageService } from '../storage/storage.service';
import type { ConsolidatedPosition, ProductGroup } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';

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

const { endpoints, servicePaths } = constants;
const { names } = constants.config.markets;

/** Asks the bank what the client holds. */
@Injectable({ providedIn: 'root' })
export class PositionService {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly dates = inject(DateService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  getConsolidatedPosition(
    accounts: { accountVyk?: string | null; originVyk?: string | null },
    options?: HttpRequestOptions,
  ): Observable<Answer<ConsolidatedPosition>> {
    const { accountVyk, originVyk } = accounts;
    const query = buildQueryStringByObject({ accountVyk, originVyk });
    return this.http.post(`${this.base}${servicePaths.apiConsolidatedPosition}${query}`, null, null, options);
  }

  /** The day of the data: the position is always that of the day before. */
  async getDataDate(): Promise<Date> {
    return this.dates.subtractDays(new Date(), environment.CONSOLIDATED_POSITION_MODULE.GET_POSITION.DAYS_BEFORE);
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

  getDowloadPDF(request: Record<'period' | 'fiduciary' | 'account' | 'documentType', unknown>): Observable<unknown> {
    return this.http.post(`${this.base}${servicePaths.apiSavePDF}`, request);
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
    };
  }

  /** The stored product group of that name; fails while none are stored. */
  async getDataBasicMarket(name: string): Promise<ProductGroup | undefined> {
    const markets = await this.storage.get<ProductGroup[]>(constants.config.NAME_DATA_MARKETS);
    if (!markets) throw null;
    return markets.find(({ producto }) => producto === name);
  }

  private detailed<T>(path: string, query: object, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.http.get(`${this.base}${path}${buildQueryStringByObject(query)}`, null, options);
  }
}
