import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { judge, judgeFailure, Verdict } from '@shared/utils/models/transactions/verdict';
import { defer, firstValueFrom, Observable, switchMap } from 'rxjs';
import {
  Answer,
  failed,
  failureOf,
  HttpCustomService,
  HttpRequestOptions,
  statusOf,
} from '../http/http-custom.service';
import { DevicePlatform } from '../platform/platform';
import { StorageService } from '../storage/storage.service';
import { UtilsService } from '../utils/utils.service';
import { NOBODY } from '../visit/visit.service';

/** What gives a claim up at the bank. */
export interface Cancellation {
  accountBankDestinyNumber?: string;
  numberRequestPayment?: string;
}

/** A claim that is open at the bank, or about to be. */
export interface OpenClaim {
  cancellation: Cancellation;
  /** When the bank was asked for it. */
  since: number;
  /** The claim whose place it takes. It stays open if the bank refuses this one. */
  before?: OpenClaim | null;
}

const { servicePaths, config } = constants;
const KEY = config.storage.OPEN_CLAIM;
/** When a claim was last sent for payment from this device. */
const PAID = 'lastClaimPayment';

/**
 * The claim that a withdrawal from the pension fund opens at the bank. While it is open the bank begins nothing else, so
 * whoever leaves gives it up. What that takes is kept with the session from the moment the bank is asked: it outlives a
 * lost answer and a reload. It goes as the payment leaves, for nothing is given up that may be on its way.
 */
@Injectable({ providedIn: 'root' })
export class PensionClaimService {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly device = inject(DevicePlatform);
  private readonly base = inject(UtilsService).getBaseUrl('portal');
  /** The bank gives its newest claim up. So what is asked about claims goes one after the other. */
  private last: Promise<unknown> = Promise.resolve();
  /** The bank is working one out. */
  private opening?: Promise<{ state: string }>;
  /** It has gone with its payment. */
  private paid?: OpenClaim | null;

  /** Waits until the bank has answered what it was asked about claims. */
  async ready(): Promise<void> {
    await this.last;
  }

  /** Opens a claim: `ask` has the bank work it out. `cancellation` gives it up. */
  open<O extends { state: string }>(cancellation: Cancellation, ask: () => Promise<O>): Promise<O> {
    return this.inTurn(async () => {
      const before = await this.storage.get<OpenClaim>(KEY);
      await this.keep({ cancellation, since: Date.now(), before: before && { ...before, before: null } });
      const opening = (this.opening = ask());
      const outcome = await opening;
      this.opening = undefined;
      if (outcome.state === 'refused') await this.keep(before);
      return outcome;
    });
  }

  /** Gives an open claim up, and waits for the bank's answer. Without one the claim may still be open. */
  giveUp(): Promise<void> {
    return this.inTurn(async () => {
      const claim = await this.storage.get<OpenClaim>(KEY);
      if (claim && (await this.cancel(claim)) !== 'unknown') await this.keep(null);
    });
  }

  /** The same for a client who has left already, and whose session is about to be closed with this token. */
  async giveUpLate(claim: OpenClaim, token: string): Promise<void> {
    const isRefused = (await this.opening)?.state === 'refused';
    const open = isRefused ? claim.before : claim;
    if (open) await this.cancel(open, { Authorization: token }, { visit: NOBODY, isAhead: true });
  }

  /** Whether a claim is open of which this session knows nothing. Its own one is given up first. */
  async isPending(): Promise<Answer<{ claimPending?: unknown }>> {
    await this.giveUp();
    return firstValueFrom(this.http.get(`${this.base}${servicePaths.fpv.apiPendingClaims}`));
  }

  /** Makes a request the payment of the open claim. */
  pay<A>(request: Observable<A>): Observable<A> {
    return defer(async () => {
      this.paid = await this.storage.get<OpenClaim>(KEY);
      if (!this.paid) return;
      await this.keep(null);
      await this.device.preferences.set(PAID, String(Date.now()));
    }).pipe(switchMap(() => request));
  }

  /** The bank has refused the payment: its claim is open as before. */
  async keepUnpaid(): Promise<void> {
    if (this.paid) await this.keep({ ...this.paid, since: Date.now() });
  }

  /** A device that refuses to keep it holds nobody back. */
  private async keep(claim?: OpenClaim | null): Promise<void> {
    const isKept = claim ? this.storage.set(KEY, claim) : this.storage.remove(KEY);
    await isKept.catch(() => undefined);
  }

  /** Gives a claim up. A tab that was duplicated still has one that the other tab has sent for payment: that one stays. */
  private async cancel(
    { cancellation, since }: OpenClaim,
    headers?: Record<string, string>,
    options?: HttpRequestOptions,
  ): Promise<Verdict> {
    if (Number(await this.device.preferences.get(PAID)) >= since) return 'refused';
    const url = `${this.base}${servicePaths.fpv.apiCancelFpv}`;
    const request = this.http.post<object>(url, cancellation, headers, { ...options, isOrder: true });
    const answer = await firstValueFrom(request);
    return failed(answer) ? judgeFailure(statusOf(failureOf(answer))) : judge(answer);
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = this.last.then(work);
    this.last = result.catch(() => undefined);
    return result;
  }
}
