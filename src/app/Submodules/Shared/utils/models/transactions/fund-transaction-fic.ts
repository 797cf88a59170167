import { computed, Directive, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { failed } from '@shared/services/http/http-custom.service';
import { PositionService } from '@shared/services/position/position.service';
import { TransactionsService } from '@shared/services/transactions/transactions.service';
import { UserService } from '@shared/services/user/user.service';
import { constants } from '@shared/utils/config/constants';
import { firstValueFrom } from 'rxjs';
import { DetailedPositionQuery } from '../position-query';
import type { FicChargeQuery } from './records';
import { StepPage } from './step-page';

/** Base of the steps that show the client's funds for one kind of transaction. */
@Directive()
export abstract class FundTransactionFic extends StepPage {
  private readonly position = inject(PositionService);
  protected readonly transactions = inject(TransactionsService);
  private readonly router = inject(Router);
  private readonly user = inject(UserService);

  /** One of `constants.transactionType`. */
  protected abstract readonly transactionType: string;
  /** Whether a client without such funds is no failure. */
  protected readonly mayHaveNone: boolean = false;
  /** The bank's answer, once it has funds. */
  readonly query = signal<FicChargeQuery | undefined>(undefined);
  /** The day of the figures. */
  readonly dataDate = signal<Date | undefined>(undefined);
  readonly funds = computed(() => this.query()?.chargeQueryFICResponse?.data ?? []);

  protected async load(): Promise<unknown[]> {
    const account = await this.user.getActualVykAccount();
    if (!account) return [account];
    const date = await this.position.getDataDate();
    this.dataDate.set(date);
    const query = new DetailedPositionQuery(date, account, this.transactionType);
    const answer = await firstValueFrom(this.transactions.getInvestmentFundsDetailedPosition(query));
    const funds = failed(answer) ? undefined : answer.chargeQueryFICResponse?.data;
    if (failed(answer) || !funds || (!funds.length && !this.mayHaveNone)) return [answer];
    // A fund without charges may come without the list.
    const data = funds.map((fund) => ({ ...fund, chargeFICS: fund.chargeFICS ?? [] }));
    this.query.set({ ...answer, chargeQueryFICResponse: { data } });
    return [];
  }

  protected onBack(): void {
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }
}
