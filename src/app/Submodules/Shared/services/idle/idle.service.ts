import { Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { Observable } from 'rxjs';

export interface IdleEvent {
  action: 'START_IDLE' | 'STILL_IDLE' | 'ABORT_IDLE' | 'TIMEOUT';
  /** While counting down: the seconds left. */
  value?: number;
}

const SIGNS_OF_LIFE = ['mousemove', 'mousedown', 'keydown', 'touchstart', 'touchmove', 'wheel', 'scroll'];

/** How long work outside the app's own pages counts as a sign of life, in ms. */
export const LONGEST_WORK = 30 * 60_000;

/** Entry of the tab's own storage. */
const LAST_SIGN = 'lastSignOfLife';

/** Notices when the client has left the app alone. It goes by the clock, so that a sleeping phone counts too. */
@Injectable({ providedIn: 'root' })
export class IdleService {
  readonly timeIdle = environment.GENERAL.CONFIG.TIME_IDLE;
  readonly timeOut = environment.GENERAL.CONFIG.TIMEOUT_IDLE;
  /** In ms, 0 before the first one. A page that is loaded again, or restored, goes on counting. */
  private last = Number(sessionStorage.getItem(LAST_SIGN));
  /** Until when the client is busy elsewhere. */
  private busyUntil = 0;

  /** The client has been away for too long, whether or not somebody watched. */
  get isOver(): boolean {
    return this.last > 0 && this.left <= 0;
  }

  /** Counts as a sign of life, like a touch of the screen. */
  activity(): void {
    const now = Date.now();
    // Signs come in crowds: the storage hears of one a second.
    if (Math.floor(now / 1000) !== Math.floor(this.last / 1000)) sessionStorage.setItem(LAST_SIGN, String(now));
    this.last = now;
  }

  /**
   * Counts what the client does outside the app's own pages, such as paying, as a sign of life: half an hour at most from
   * its beginning, which may lie before a reload.
   */
  async during<T>(work: () => Promise<T>, beginning = Date.now()): Promise<T> {
    this.busyUntil = beginning + LONGEST_WORK;
    try {
      return await work();
    } finally {
      if (this.left > 0) this.activity();
      this.busyUntil = 0;
    }
  }

  /** Ends the counting: the next watch starts afresh. */
  forget(): void {
    this.last = this.busyUntil = 0;
    sessionStorage.removeItem(LAST_SIGN);
  }

  /** A watch, which ends with its time-out. */
  idleHandler(): Observable<IdleEvent> {
    return new Observable((events) => {
      let idle = false;
      if (this.last === 0) this.activity();

      const look = () => {
        if (this.left > this.timeOut) {
          if (idle) events.next({ action: 'ABORT_IDLE' });
          idle = false;
        } else if (this.left <= 0) {
          events.next({ action: 'TIMEOUT' });
          events.complete();
        } else {
          events.next(idle ? { action: 'STILL_IDLE', value: this.left } : { action: 'START_IDLE' });
          idle = true;
        }
      };
      // Back in the foreground the clock speaks first: the touch that woke the app must not hide the hours before it.
      const onSign = () => {
        look();
        if (!events.closed) this.activity();
      };
      const timer = setInterval(look, 1000);
      const options = { capture: true, passive: true };
      for (const sign of SIGNS_OF_LIFE) document.addEventListener(sign, onSign, options);
      document.addEventListener('visibilitychange', look);

      return () => {
        clearInterval(timer);
        for (const sign of SIGNS_OF_LIFE) document.removeEventListener(sign, onSign, options);
        document.removeEventListener('visibilitychange', look);
      };
    });
  }

  /** The seconds that the client has left. */
  private get left(): number {
    const last = Math.max(this.last, Math.min(Date.now(), this.busyUntil));
    return this.timeIdle + this.timeOut - Math.floor((Date.now() - last) / 1000);
  }
}
