import { inject, Injectable, Injector } from '@angular/core';
import { MonoTypeOperatorFunction, retry, timer } from 'rxjs';
import { TranslateCustomService } from '../translate/translate-custom.service';

/** Sends a failed request again, waiting longer each time. */
@Injectable({ providedIn: 'root' })
export class RetryService {
  /** The k-th retry waits `delayTime` + k × `backoffTimeMs` ms. */
  delayedRetry<T>(delayTime: number, maxRetry: number, backoffTimeMs: number): MonoTypeOperatorFunction<T> {
    return retry({ count: maxRetry, delay: (_failure, attempt) => timer(delayTime + attempt * backoffTimeMs) });
  }

  // Nobody calls what follows.

  private readonly injector = inject(Injector);

  /** What there is to say when the last retry has failed, too. */
  getErrorMessage(maxRetry: number): string {
    return this.injector.get(TranslateCustomService).instant('general.error.MESSAGE_RETRY_REQUEST', { maxRetry });
  }
}
