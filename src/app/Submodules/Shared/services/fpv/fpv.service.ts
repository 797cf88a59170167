import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { RangeDate } from '@shared/utils/unopened/range-date';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable } from 'rxjs';
import { Answer, answerOf, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { joined, Rows, rowsOf } from '../movements/movements.service';
import { FpvProduct, FpvProducts, PositionService } from '../position/position.service';
import { UtilsService } from '../utils/utils.service';
import { withLabels } from './pension-names';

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

/** One of all the client's accounts: its product, and what the client reads of it. */
export interface FpvProductAccount extends FpvAccount {
  productCode: string;
  label: string;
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

  /** The accounts of these products, in their order; none when those of one product are missing. */
  async getAccountsOf(products: FpvProduct[]): Promise<Rows<FpvProductAccount>> {
    const accounts = await joined(
      products.map(async ({ productCode }) => {
        const found = rowsOf(await answerOf(this.getAccountsFPV(productCode)));
        return found?.map((account) => ({ ...account, productCode }));
      }),
    );
    return accounts && withLabels(accounts);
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
