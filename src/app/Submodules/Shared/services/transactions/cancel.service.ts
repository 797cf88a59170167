import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { TypedAccount } from '@shared/utils/models/transactions/account-fields';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';
import { TransactionsWithFICService } from '@shared/utils/models/transactions/transactions-with-fic';
import { judgeByCode, type OrderAnswer } from '@shared/utils/models/transactions/verdict';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { answerOf, HttpCustomService } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';
import {
  CancelData,
  cancellationOrder,
  CancelOutcome,
  hasDestination,
  inscription,
  restrictiveListQuery,
} from './cancel-order';
import { type InscriptionAnswer, judgeInscription } from './registration-order';

const { servicePaths } = constants;
const { home, bank, confirm, result } = constants.endpoints.transactions.fic.cancel;

/** The cancellation of a charge: all its money goes to a bank account. */
@Injectable({ providedIn: 'root' })
export class CancelService extends TransactionsWithFICService<CancelData> {
  private readonly http = inject(HttpCustomService);
  private readonly user = inject(UserService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  readonly home = home;
  protected override readonly lastPage = result;

  /** Starts a cancellation, of this charge of the chosen fund. */
  async onInitStartCancelFIC(charge: FicCharge): Promise<void> {
    this.start({ fund: this.dataTransaction.fund, charge });
    await this.router.navigateByUrl(bank);
  }

  /**
   * The number under which the bank pays to a typed account, or why there is none. An inscribed one keeps its number. Gives
   * nothing to a client who has gone elsewhere: then nothing more is asked.
   */
  async inscribe(typed: TypedAccount): Promise<number | 'refused' | 'failed' | undefined> {
    const { consecutive, typed: last, fund } = this.dataTransaction;
    if (consecutive && JSON.stringify(last) === JSON.stringify(typed)) return consecutive;
    const isCleared = await this.atTap(() => this.loading.during(() => this.searchInRestrictiveList(typed)));
    if (!isCleared) return isCleared === false ? 'refused' : undefined;
    const id = await this.atTap(() => this.loading.during(() => this.registerNoncurrentAccount(typed, fund!)));
    return id === 0 ? 'failed' : id;
  }

  /** Keeps the account that gets the money, and shows what is about to happen. */
  onSelectBank(data: Partial<CancelData>): Promise<void> {
    return this.goOn(data, confirm);
  }

  /** Sends the cancellation that is on screen, and shows how it ended. */
  async onCancel(): Promise<void> {
    const data = this.getDataTransaction();
    if (!hasDestination(data)) {
      await this.router.navigateByUrl(home);
      return;
    }
    const outcome = await this.send<OrderAnswer>(async () => {
      const order = cancellationOrder(data, await this.user.getActualVykAccount());
      return this.http.post(await this.address(servicePaths.apiTransactionCancelFIC), order, null, { isOrder: true });
    }, judgeByCode);
    if (outcome) await this.goToResult(outcome, result);
  }

  /** Tells that the holder of a typed account can't be paid, and forgets that account. */
  async refuseHolder(): Promise<void> {
    this.keep({ typed: undefined, consecutive: undefined });
    const outcome: CancelOutcome = { state: 'refused', isErrorList: true };
    await this.goToResult(outcome, result);
  }

  /** Whether the holder may be paid. Only a clear answer counts. */
  private async searchInRestrictiveList(typed: TypedAccount): Promise<boolean> {
    const url = `${this.base}${servicePaths.apiValidateRestrictiveListFIC}`;
    const query = restrictiveListQuery(typed, await this.user.getActualVykAccount());
    const answer = await answerOf(this.http.post<{ isReported?: boolean }>(url, query, null));
    return answer?.isReported === false;
  }

  /** Gives 0 when the bank doesn't take the account. */
  private async registerNoncurrentAccount(typed: TypedAccount, fund: FicFund): Promise<number> {
    const url = await this.address(servicePaths.apiIscriptionV2);
    const answer = await answerOf(this.http.post<InscriptionAnswer>(url, inscription(typed, fund), null));
    return answer && judgeInscription(answer) === 'done' ? answer.id! : 0;
  }

  private async address(path: string): Promise<string> {
    return `${this.base}${path}${buildQueryStringByObject({ accountVyk: await this.user.getActualVykAccount() })}`;
  }
}
