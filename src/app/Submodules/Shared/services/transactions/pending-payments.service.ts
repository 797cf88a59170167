import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import { firstValueFrom } from 'rxjs';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { Answer, failed, HttpCustomService } from '../http/http-custom.service';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { UtilsService } from '../utils/utils.service';
import { VisitService } from '../visit/visit.service';
import { ContributionsModalsService } from './contributions-modals.service';

/** Whether an earlier payment of the client's has no outcome yet. */
export interface PendingTransactionStatus {
  transactionPending?: boolean;
  reference?: string;
  /** Until when a transaction counts as today's. */
  closingTime?: string | null;
}

const { endpoints, servicePaths } = constants;

/** Payments into funds wait for each other, and so do those into the pension fund. */
const families = {
  fic: {
    path: servicePaths.apiVerifyPendingTransactionsFIC,
    movements: endpoints.consolidated_movements_fic,
    title: 'transactions.pending.fic.TITLE',
    text: 'transactions.pending.fic.TEXT',
  },
  fpv: {
    path: servicePaths.apiVerifyPendingTransactions,
    movements: endpoints.consolidated_movements_fpv,
    title: 'transactions.pending.fpv.TITLE',
    text: 'transactions.pending.fpv.TEXT',
  },
};

export type PaymentFamily = keyof typeof families;

/** Keeps a client from paying again while nobody knows what has become of the last payment. */
@Injectable({ providedIn: 'root' })
export class PendingPaymentsService {
  private readonly dialogs = inject(ContributionsModalsService);
  private readonly errors = inject(HandleErrorsService);
  private readonly http = inject(HttpCustomService);
  private readonly router = inject(Router);
  private readonly texts = inject(TranslateCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  /** Where no payment is pending for sure. After a reload nobody knows. */
  private readonly free = new Set<PaymentFamily>();

  constructor() {
    inject(VisitService).onEnd(() => this.free.clear());
  }

  /** Asks the bank for a pending payment, and tells the client of one. `clear` runs before that. */
  async verifyPendingTransactions(
    family: PaymentFamily,
    clear: () => void = () => undefined,
  ): Promise<Answer<PendingTransactionStatus>> {
    const { path, movements, title, text } = families[family];
    const page = this.router.url;
    const answer = await firstValueFrom(this.http.get<PendingTransactionStatus>(`${this.base}${path}`));
    if (failed(answer)) return answer;
    this.note(family, !answer.transactionPending);
    // Who has gone elsewhere meanwhile isn't stopped there.
    if (answer.transactionPending && this.router.url === page) {
      clear();
      const message = this.texts.instant(text, { reference: answer.reference });
      void this.dialogs.displayModalPending(this.texts.instant(title), message, movements);
    }
    return answer;
  }

  /**
   * Whether a new payment may start. Unless the last one had a clear outcome, only the bank can tell. If not, the client is
   * told why; `clear` runs before that.
   */
  async isFree(family: PaymentFamily, clear: () => void = () => undefined): Promise<boolean> {
    if (this.free.has(family)) return true;
    const page = this.router.url;
    const answer = await this.verifyPendingTransactions(family, clear);
    if (failed(answer) && this.router.url === page) {
      clear();
      await this.errors.openErrorServicesModal();
    }
    return !failed(answer) && !answer.transactionPending;
  }

  /** Keeps whether a payment may still be pending. */
  note(family: PaymentFamily, isFree: boolean): void {
    if (isFree) this.free.add(family);
    else this.free.delete(family);
  }
}
