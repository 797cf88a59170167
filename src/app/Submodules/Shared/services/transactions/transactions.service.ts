import { inject, Injectable } from '@angular/core';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import type {
  AccountBanks,
  FicChargeQuery,
  FicOpeningFund,
  FicRegisteredAccount,
  FpvRegisteredAccount,
} from '@shared/utils/models/transactions/records';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { from, Observable, switchMap } from 'rxjs';
import { Answer, HttpCustom, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';

/** Asks the bank what the transactions are made of: funds with their charges, and bank accounts. */
@Injectable({ providedIn: 'root' })
export class TransactionsService extends HttpCustom {
  private readonly http = inject(HttpCustomService);
  private readonly user = inject(UserService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  /** The funds and charges that a kind of transaction may use. */
  getInvestmentFundsDetailedPosition(
    query: DetailedPositionQuery,
    options?: HttpRequestOptions,
  ): Observable<Answer<FicChargeQuery>> {
    const path = `${this.SERVICE_PATHS.apiDetailedPositionInvestmentFundTransactions}${buildQueryStringByObject(query)}`;
    return this.http.get(`${this.base}${path}`, null, options);
  }

  /** The funds that the client could enter, with new money or by a transfer. */
  getFundsAvailable(transactionType: string): Observable<Answer<{ openingFundList?: FicOpeningFund[] }>> {
    return from(this.user.getActualVykAccount()).pipe(
      switchMap((accountVyk) => {
        const query = buildQueryStringByObject({ accountVyk, transactionType });
        const path = `${this.SERVICE_PATHS.apiDetailedPositionInvestmentFundOpening}${query}`;
        return this.http.get<{ openingFundList?: FicOpeningFund[] }>(`${this.base}${path}`);
      }),
    );
  }

  /** The bank accounts inscribed for payouts from funds. */
  getAccountBanks(options?: HttpRequestOptions): Observable<Answer<AccountBanks<FicRegisteredAccount>>> {
    return from(this.user.getActualVykAccount()).pipe(
      switchMap((accountVyk) => {
        const path = `${this.SERVICE_PATHS.apiGetAccountBanks}${buildQueryStringByObject({ accountVyk })}`;
        return this.http.get<AccountBanks<FicRegisteredAccount>>(`${this.base}${path}`, null, options);
      }),
    );
  }

  /** The bank accounts inscribed for payouts from the pension fund. */
  getAccountBanksFPV(options?: HttpRequestOptions): Observable<Answer<AccountBanks<FpvRegisteredAccount>>> {
    return this.http.get(`${this.base}${this.SERVICE_PATHS.apiGetAccountBanksFpv}`, null, options);
  }
}
