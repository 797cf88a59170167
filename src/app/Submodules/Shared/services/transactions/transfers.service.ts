import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';
import { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';
import { firstValueFrom } from 'rxjs';
import { failed, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';
import { judgeTransfer, TransferAnswer, TransferData, transferRequest, TransferTarget } from './transfer-order';

const { apiApplyTransfer, apiVerifyTransfer } = constants.servicePaths;
const { home, sourceFund, sourceFundOrigen, confirm, factible, result } =
  constants.endpoints.transactions.fic.transfers;
/** What goes with another fund, with a refused check, and once the order has gone out. */
const NO_AMOUNT = { sourceCharge: undefined, amounTransfer: undefined, transferRequest: undefined };

/** Money from one fund into another. */
@Injectable({ providedIn: 'root' })
export class TransfersService extends TransactionsFIC<TransferData> {
  private readonly http = inject(HttpCustomService);
  private readonly user = inject(UserService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  readonly home = home;
  protected override readonly lastPage = result;

  /** Starts a transfer into this charge or fund. */
  async initTransaction(target: TransferTarget): Promise<void> {
    this.start({ target });
    await this.router.navigateByUrl(sourceFund);
  }

  /** Keeps the fund from which the money comes. What was chosen in the last one goes. */
  setDataSelectOrigen(fund: FicFund): Promise<void> {
    return this.goOn({ ...NO_AMOUNT, sourceFund: fund }, sourceFundOrigen);
  }

  /** Asks the bank whether so much can leave this charge for the target, and shows what is about to happen, or why not. */
  async verifyTransfer(sourceCharge: FicCharge, amounTransfer: number): Promise<void> {
    const data = { ...this.dataTransaction, sourceCharge, amounTransfer };
    const check = () =>
      this.loading.during(async () => {
        const request = transferRequest(data, await this.user.getActualVykAccount());
        return { request, answer: await firstValueFrom(this.post(apiVerifyTransfer, request)) };
      });
    const checked = await this.atTap(check);
    if (!checked) return;
    const answer = failed(checked.answer) ? undefined : checked.answer;
    if (answer && judgeTransfer(answer) === 'done') {
      await this.goOn({ ...data, transferRequest: checked.request }, confirm);
      return;
    }
    this.keep(NO_AMOUNT);
    await this.goToResult({ state: 'refused', answer }, factible);
  }

  /** Sends the transfer that is on screen, just as the bank has found it feasible, and shows how it ended. */
  async applyTransfer(): Promise<void> {
    const outcome = await this.send(async () => {
      const { transferRequest } = this.dataTransaction;
      return transferRequest && this.post(apiApplyTransfer, transferRequest, { isOrder: true });
    }, judgeTransfer);
    if (!outcome) return;
    this.keep(NO_AMOUNT);
    await this.goToResult(outcome, result);
  }

  private post(path: string, body: unknown, options?: HttpRequestOptions) {
    return this.http.post<TransferAnswer>(`${this.base}${path}`, body, undefined, options);
  }
}
