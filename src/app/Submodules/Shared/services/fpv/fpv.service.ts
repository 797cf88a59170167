import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { RangeDate } from '@shared/utils/unopened/range-date';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable } from 'rxjs';
import { Answer, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { FpvProducts, PositionService } from '../position/position.service';
import { UtilsService } from '../utils/utils.service';

/** A pension balance by its tax treatment. */
export interface TaxedBalance {
  balance: number;
  totalBalanceExemptPesos: number;
  totalBalanceWithRentContPesos: number;
  totalBalanceWithOutRentContPesos: number;
  /** What would be withheld. */
  levelRetentionBalance: number;
}

/** A portfolio of an account, with its share of the account in percent. */
export interface FpvAccountAlternative extends TaxedBalance {
  name: string;
  percentage: number;
}

/** An account of the voluntary pension fund. */
export interface FpvAccount extends TaxedBalance {
  accountCode: string;
  accountName: string;
  percentage: number;
  alternatives: FpvAccountAlternative[];
}

/** The voluntary pension side of the position. */
@Injectable({ providedIn: 'root' })
export class FpvService {
  private readonly position = inject(PositionService);

  getAlternativesFPV(options?: HttpRequestOptions): Observable<Answer<FpvProducts>> {
    return this.position.getAlternativesFPV(options);
  }

  getAccountsFPV(productCode: string, options?: HttpRequestOptions): Observable<FpvAccount[]> {
    return this.position.getAlternativesFPVAccounts(productCode, options);
  }

  // Nobody calls what follows.

  private readonly http = inject(HttpCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  private dataAccountFPV?: FpvAccount;

  /** What was paid in between two days. */
  getContributionsFPV<T>({ startDate, endDate }: RangeDate, options?: HttpRequestOptions): Observable<Answer<T>> {
    const query = buildQueryStringByObject({
      startDate: RangeDate.formatToString(startDate),
      endDate: RangeDate.formatToString(endDate),
    });
    return this.http.get(`${this.base}${constants.servicePaths.apiFPVContributions}${query}`, null, options);
  }

  /** Keeps the account that the client last chose. */
  setDataAccountFPV(account: FpvAccount): void {
    this.dataAccountFPV = account;
  }
}
