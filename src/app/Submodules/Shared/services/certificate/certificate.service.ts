import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { firstValueFrom } from 'rxjs';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { failed, failureOf, HttpCustomService, statusOf } from '../http/http-custom.service';
import { LoadingService } from '../loading/loading.service';
import { DevicePlatform, PinnedHttp } from '../platform/platform';
import { NOBODY, VisitService } from '../visit/visit.service';

/** Longest wait for an answer, in ms. */
const PATIENCE = 10_000;

/** How often a probe that failed is repeated, and the wait before each time, in ms. */
const REPEATS = 3;
const PAUSE = 2000;

const ADDRESS = `${environment.API_URL}/web/api-cms/content?value=terminosycondiciones`;

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Whether the connection shows the bank's own certificate: a phone proves it once in a run. */
@Injectable({ providedIn: 'root' })
export class CertificateService {
  private readonly pinned = inject(PinnedHttp);
  private readonly http = inject(HttpCustomService);
  private readonly loading = inject(LoadingService);
  private readonly errors = inject(HandleErrorsService);
  private readonly visits = inject(VisitService);
  private isProven = !inject(DevicePlatform).isPhone;
  /** The proof that is under way or has failed for good. */
  private proof?: Promise<void>;

  /** Whether passwords and codes have to wait for `isTrusted`: from the first probe on, until one is answered. */
  isInDoubt = false;

  /** Gives whether a password or a code may leave. Whoever asks first starts the proof. */
  async isTrusted(): Promise<boolean> {
    if (this.isProven) return true;
    this.isInDoubt = true;
    this.proof ??= this.prove();
    await this.visits.current.hold(this.proof);
    return this.isProven;
  }

  /**
   * An answer proves the certificate. A failure alone says nothing: lines break. Only when the bank can be reached and
   * still doesn't answer the probe is the app closed; after any other failure the next question starts anew.
   */
  private async prove(): Promise<void> {
    if (await this.loading.during(() => this.isAnswered())) return;
    for (let repeat = 1; repeat < REPEATS; repeat++) {
      await wait(PAUSE);
      if (await this.isAnswered()) return;
    }
    await wait(PAUSE);
    const isReached = await this.isBankReached();
    if (await this.isAnswered()) return;
    if (isReached) this.errors.setIsErrorTSL(true);
    else this.proof = undefined;
  }

  /** Sends a probe. Who holds its answer back gets no further than who shows a wrong certificate; a late one counts. */
  private async isAnswered(): Promise<boolean> {
    const answer = this.pinned.probe(ADDRESS).then(
      () => {
        this.isProven = true;
        this.isInDoubt = false;
        if (this.errors.isConnectionUnsafe) this.errors.setIsErrorTSL(false);
      },
      (error: unknown) => console.error('The certificate probe failed.', error),
    );
    await Promise.race([answer, wait(PATIENCE)]);
    return this.isProven;
  }

  /** Whether the bank answers an ordinary request, which carries nothing of the client's. */
  private async isBankReached(): Promise<boolean> {
    const answer = firstValueFrom(this.http.get(ADDRESS, null, { visit: NOBODY, isAhead: true }));
    const given = await Promise.race([answer, wait(PATIENCE)]);
    return given !== undefined && (!failed(given) || (statusOf(failureOf(given)) ?? 0) > 0);
  }
}
