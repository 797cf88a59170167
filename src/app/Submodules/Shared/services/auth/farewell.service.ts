import { Location } from '@angular/common';
import { inject, Injectable, Injector } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { firstValueFrom, from, Observable, ObservableInput, Subject, timeout } from 'rxjs';
import { Answer, failed, failureOf, hasDialog, HttpCustomService } from '../http/http-custom.service';
import { IdleService } from '../idle/idle.service';
import { LoadingService } from '../loading/loading.service';
import { DevicePlatform } from '../platform/platform';
import { StorageService } from '../storage/storage.service';
import { OpenClaim, PensionClaimService } from '../transactions/pension-claim.service';
import { UtilsService } from '../utils/utils.service';
import { NOBODY, VisitService } from '../visit/visit.service';
import type { BankAnswer } from './auth-requests';

/** Longest wait for what nobody is to be held back by, in ms. */
const PATIENCE = 5000;

/** Longest wait for another tab to say that it is in use, in ms. */
const ECHO = 300;

/** The tokens that this run knows of a client. */
type Tokens = (string | undefined)[];

/** What the tabs of one session tell each other. */
interface TabMessage {
  session: string;
  word: 'session over' | 'anybody there?' | 'here';
}

/** What the work gives before long. One that fails or is silent for longer holds nobody back. */
export const inTime = <T>(work: ObservableInput<T>): Promise<T | undefined> =>
  firstValueFrom(from(work).pipe(timeout(PATIENCE))).catch(() => undefined);

/** Clears away what a client leaves behind: in the store, at the bank, and in the other tabs of the session. */
@Injectable({ providedIn: 'root' })
export class FarewellService {
  private readonly injector = inject(Injector);
  private readonly device = inject(DevicePlatform);
  private readonly http = inject(HttpCustomService);
  private readonly idle = inject(IdleService);
  private readonly location = inject(Location);
  private readonly storage = inject(StorageService);
  private readonly utils = inject(UtilsService);
  private readonly visits = inject(VisitService);
  /** Reaches the other tabs of this browser. */
  private readonly tabs = new BroadcastChannel('sessions');
  /** What an earlier client left is being cleared away. */
  private preparing: Promise<unknown> = Promise.resolve();
  /** Tokens whose sessions the bank has yet to close. */
  private readonly unclosed = new Set<string>();

  /** The mark of the session whose data this run has shown. A tab that the browser has duplicated shares it. */
  session?: string;
  /** Fires when the client has ended the session in another tab. */
  readonly endedElsewhere = new Subject<void>();

  constructor() {
    this.visits.lateTokens.subscribe((token) => this.prepare(this.closeSession(token)));
    this.tabs.onmessage = ({ data: { session, word } }: MessageEvent<TabMessage>) => {
      if (session !== this.session) return;
      if (word === 'session over') this.endedElsewhere.next();
      else if (word === 'anybody there?' && this.idle.isLive) this.tellTabs(session, 'here');
    };
  }

  /** Clears up after a client who has not got into the app, or whose app has ended without a log-out. */
  forget(tokens: Tokens): void {
    this.prepare(this.clearUp(tokens));
  }

  /** Waits until nothing of an earlier client stands in the way. What the bank could not close then, it is asked again. */
  ready(): Promise<unknown> {
    return this.visits.current.hold(this.preparing.then(() => this.closeSessions([...this.unclosed])));
  }

  /** Ends the run, and with it the session, here and at the bank. */
  async leave(tokens: Tokens): Promise<void> {
    const { session } = this;
    const isLeftAlone = !!session && !this.idle.isLive;
    if (session && !isLeftAlone) this.tellTabs(session, 'session over');
    this.visits.close();
    void this.injector.get(LoadingService).presentLoading();
    // Whoever has signed out once knows the app.
    if (session) void this.storage.set('onbording', false);
    // A client who was only away from this tab may be busy in the other: there the session goes on.
    await this.clearUp(tokens, isLeftAlone && (await this.isUsedElsewhere(session)));
    // A new run of the app forgets whatever the client left in memory. Only the page's own state goes along.
    this.location.replaceState(constants.endpoints.login, '', { isLeftAlone });
    this.device.restart();
  }

  /** Closes the token's session at the bank, whoever is signed in by now. */
  removeSesion(token: string): Observable<Answer<BankAnswer>> {
    const url = `${this.utils.getBaseUrl('portal')}${constants.servicePaths.apiAuthLogoutMobile}`;
    return this.http.post(url, null, { Authorization: token }, { visit: NOBODY });
  }

  private prepare(work: Promise<unknown>): void {
    this.preparing = Promise.all([this.preparing, work]);
  }

  /** Empties the store and closes at the bank what had been opened there; but no session that another tab uses. */
  private async clearUp(known: Tokens, isUsed = false): Promise<void> {
    const { session, rest } = this.storage.clear<OpenClaim>();
    const { token, claim } = (await inTime(session)) ?? {};
    if (token && claim) await inTime(this.injector.get(PensionClaimService).giveUpLate(claim, token));
    const tokens = [...new Set([...known, token])].filter((value) => typeof value === 'string');
    await Promise.all([inTime(rest), this.closeSessions(isUsed ? [] : tokens)]);
  }

  private closeSessions(tokens: string[]): Promise<unknown> {
    return Promise.all(tokens.map((token) => this.closeSession(token)));
  }

  /** Closes a session at the bank. */
  private async closeSession(token: string): Promise<void> {
    this.unclosed.add(token);
    const answer = await inTime(this.removeSesion(token));
    // A token that the bank refuses opens nothing any more.
    const isClosed = answer && !(failed(answer) && hasDialog(failureOf(answer)));
    if (isClosed) this.unclosed.delete(token);
  }

  private tellTabs(session: string, word: TabMessage['word']): void {
    this.tabs.postMessage({ session, word } satisfies TabMessage);
  }

  /** Whether the client uses the session in a tab that the browser has duplicated. */
  private isUsedElsewhere(session: string): Promise<boolean> {
    return new Promise((resolve) => {
      this.tabs.onmessage = ({ data }: MessageEvent<TabMessage>) => {
        if (data.session === session && data.word === 'here') resolve(true);
      };
      this.tellTabs(session, 'anybody there?');
      setTimeout(() => resolve(false), ECHO);
    });
  }
}
