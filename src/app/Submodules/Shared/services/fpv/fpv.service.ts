import { inject, Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { Answer, HttpRequestOptions } from '../http/http-custom.service';
import { FpvProducts, PositionService } from '../position/position.service';

/** An account of the voluntary pension fund. */
export interface FpvAccount {
  accountCode: string;
  accountName: string;
  balance: number;
  percentage: number;
  totalBalanceExemptPesos: number;
  totalBalanceWithRentContPesos: number;
  totalBalanceWithOutRentContPesos: number;
  levelRetentionBalance: unknown;
  alternatives: { name: string }[];
}

/** The voluntary pension side of the position. */
@Injectable({ providedIn: 'root' })
export class FpvService {
  private readonly position = inject(PositionService);
  private dataAccountFPV?: FpvAccount;

  getAlternativesFPV(options?: HttpRequestOptions): Observable<Answer<FpvProducts>> {
    return this.position.getAlternativesFPV(options);
  }

  getAccountsFPV(productCode: string, options?: HttpRequestOptions): Observable<FpvAccount[]> {
    return this.position.getAlternativesFPVAccounts(productCode, options);
  }

  /** Keeps the account that the client last chose. */
  setDataAccountFPV(account: FpvAccount): void {
    this.dataAccountFPV = account;
  }
}
