import { HttpContextToken } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { MonoTypeOperatorFunction, Observable, Subject } from 'rxjs';

/** One client's stretch of use: an attempt to sign in and the session that follows it. */
export class Visit {
  isOver = false;

  /** Gives the outcome while the visit lasts. Later nothing arrives: whoever waits for it goes no further. */
  hold<T>(outcome: PromiseLike<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      outcome.then(
        (value) => this.isOver || resolve(value),
        (error: unknown) => this.isOver || reject(error),
      );
    });
  }

  /** The same for a stream. It is followed to its end all the same, and `late` sees what comes after the visit. */
  holdStream<T>(late: (value: T) => void): MonoTypeOperatorFunction<T> {
    return (source) =>
      new Observable((events) => {
        if (this.isOver) return undefined;
        return source.subscribe({
          next: (value) => (this.isOver ? late(value) : events.next(value)),
          error: (error: unknown) => this.isOver || events.error(error),
          complete: () => this.isOver || events.complete(),
        });
      });
  }
}

/** What belongs to nobody, such as the bank's notices, outlasts every visit. */
export const NOBODY = new Visit();

/** Whose request it is, for the interceptors. */
export const VISIT = new HttpContextToken(() => NOBODY);

/**
 * Keeps one client's work out of the next one's. The services through which pages wait (requests, the store, dialogs,
 * overlays, the captcha, the identity provider) hold what they give back by the visit that asked for it, so a page that
 * was left never goes on. A visit ends in this run only on the sign-in pages; a session ends with the run itself.
 */
@Injectable({ providedIn: 'root' })
export class VisitService {
  private readonly actions: ((isLast: boolean) => void)[] = [];
  current = new Visit();
  /** The run is over: what starts now ends with it, and the overlay stays until the fresh one. */
  isClosed = false;
  /** Tokens that came after the visit which had asked for them: they open nothing, and are closed at the bank. */
  readonly lateTokens = new Subject<string>();

  /**
   * Runs at each end, the last one of the run included. Root services empty here what they keep: the `finally` of abandoned
   * work never comes.
   */
  onEnd(action: (isLast: boolean) => void): void {
    this.actions.push(action);
  }

  /** Ends the visit; the next one begins. */
  end(isLast = false): void {
    if (this.isClosed) return;
    this.current.isOver = true;
    this.current = new Visit();
    for (const action of this.actions) action(isLast);
  }

  /** Ends the last visit of this run. */
  close(): void {
    this.end(true);
    this.isClosed = true;
    this.current.isOver = true;
  }
}
