import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable } from 'rxjs';
import { DateService } from '../date/date.service';
import { Answer, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { PositionService } from '../position/position.service';
import { UtilsService } from '../utils/utils.service';

const paths = constants.servicePaths;

/** Asks the bank for the client's movements of the last months, up to today. */
@Injectable({ providedIn: 'root' })
export class MovementsService {
  private readonly http = inject(HttpCustomService);
  private readonly dates = inject(DateService);
  private readonly position = inject(PositionService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  private readonly monthsBeforeQuery = environment.CONSOLIDATED_POSITION_MODULE.GET_MOVEMENT.MONTHS_BEFORE;

  getInvestmentFundMovements<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsInvestmentFund, options);
  }

  getFixedIncomeMovements<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsFixedIncome, options);
  }

  getVariableIncomeMovements<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsVariableIncome, options);
  }

  getLiquidityOperations<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsLiquidityOperations, options);
  }

  getDerivatives<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsDerivatives, options);
  }

  getForeignExchange<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsForeignExchange, options);
  }

  getPortfolio<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.getMovements(accountVyk, paths.apiMovementsPortfolio, options);
  }

  getFPV<T>(account: string, productId: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.get(paths.apiMovementsFPV, { ...this.window(), account, productId }, options);
  }

  getFicMovementsInProgress<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.get(paths.apiPendingFic, { accountVyk }, options);
  }

  getFFpvMovementsInProgress<T>(options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.get(paths.apiPendingFpv, {}, options);
  }

  getDetailedPosition<T>(accountVyk: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    const query = new DetailedPositionQuery(this.window().endDate, accountVyk);
    return this.position.getInvestmentFundsDetailedPosition(query, options);
  }

  private getMovements<T>(accountVyk: string, path: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.get(path, { accountVyk, ...this.window() }, options);
  }

  private get<T>(path: string, query: object, options?: HttpRequestOptions): Observable<Answer<T>> {
    return this.http.get(`${this.base}${path}${buildQueryStringByObject(query)}`, null, options);
  }

  private window() {
    const endDate = new Date();
    return { startDate: this.dates.subtractMonths(endDate, this.monthsBeforeQuery), endDate };
  }
}
