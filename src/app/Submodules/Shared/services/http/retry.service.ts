import { Injectable } from '@angular/core';
import { MonoTypeOperatorFunction, retry, timer } from 'rxjs';

/** Sends a failed request again, waiting longer each time. */
@Injectable({ providedIn: 'root' })
export class RetryService {
  /** The k-th retry waits `delayTime` + k × `backoffTimeMs` ms. */
  delayedRetry<T>(delayTime: number, maxRetry: number, backoffTimeMs: number): MonoTypeOperatorFunction<T> {
    return retry({ count: maxRetry, delay: (_failure, attempt) => timer(delayTime + attempt * backoffTimeMs) });
  }
}
