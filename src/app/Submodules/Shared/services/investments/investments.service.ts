import { inject, Injectable } from '@angular/core';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { constants } from '@shared/utils/config/constants';
import { format } from 'date-fns';
import { Observable } from 'rxjs';
import { Answer, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { MarketRoute, PositionService } from '../position/position.service';
import type { ConsolidatedPosition } from '../position/records';
import { UtilsService } from '../utils/utils.service';

const { endpoints, servicePaths } = constants;
const { names } = constants.config.markets;

/** One day as a range. */
const onDay = (date: Date) => {
  const day = format(date, 'yyyy-MM-dd');
  return { startDate: day, endDate: day };
};

/** Where the product groups have their pages, and what the client held on a day. */
@Injectable({ providedIn: 'root' })
export class InvestmentsService {
  private readonly position = inject(PositionService);

  /** The pages of the position. A caller may change its copy. */
  getExtraDataMarkets(): Record<string, MarketRoute | undefined> {
    return {
      ...this.position.getExtraDataMarkets(),
      [names.OPERATIONS]: { url: endpoints.consolidated_position_liquidity, title: 'Operación de Liquidez' },
      [names.WARRANTIES]: { url: endpoints.consolidated_evolution, title: 'Garantías' },
    };
  }

  // Nobody calls what follows.

  private readonly http = inject(HttpCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  getMarkets(dataDate: Date, options?: HttpRequestOptions): Observable<Answer<ConsolidatedPosition>> {
    const query = buildQueryStringByObject(onDay(dataDate));
    return this.http.post(`${this.base}${servicePaths.apiConsolidatedPosition}${query}`, null, undefined, options);
  }

  /** The funds of one account. */
  getDataMarkets<T>(accountVyk: string, dataDate: Date, options?: HttpRequestOptions): Observable<Answer<T>> {
    const query = buildQueryStringByObject({ accountVyk, ...onDay(dataDate) });
    return this.http.get(`${this.base}${servicePaths.apiDetailedPositionInvestmentFund}${query}`, null, options);
  }

  /** The pages of the movements. A caller may change its copy. */
  getExtraDataMarketsMovements(): (MarketRoute & { name: string })[] {
    return [
      { name: names.FIC, url: endpoints.consolidated_movements_fic, title: 'Fic' },
      { name: names.VARIABLE, url: endpoints.consolidated_movements_variable, title: 'Renta Variable' },
      { name: names.FIXED, url: endpoints.consolidated_movements_fixed, title: 'Renta Fija' },
      { name: names.OPERATIONS, url: endpoints.consolidated_movements_liquidity, title: 'Operaciones de Liquidez' },
      { name: names.DERIVATIVES, url: endpoints.consolidated_movements_derivates, title: 'Derivados' },
      { name: names.FPV, url: endpoints.consolidated_movements_fpv, title: 'FPV' },
      { name: names.PORTFOLIO, url: endpoints.consolidated_movements_portfolio, title: 'Cartera' },
      { name: names.CURRENCIES, url: endpoints.consolidated_movements_foreign_exchange, title: 'Divisas' },
    ];
  }
}
