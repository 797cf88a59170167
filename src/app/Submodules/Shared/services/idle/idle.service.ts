import { Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { Observable } from 'rxjs';

export interface IdleEvent {
  action: 'START_IDLE' | 'STILL_IDLE' | 'ABORT_IDLE' | 'TIMEOUT';
  /** While counting down: the seconds left. */
  value?: number;
}

const SIGNS_OF_LIFE = ['mousemove', 'mousedown', 'keydown', 'touchstart', 'touchmove', 'wheel', 'scroll'];

/** Notices when the client has left the app alone. It goes by the clock, so that a sleeping phone counts too. */
@Injectable({ providedIn: 'root' })
export class IdleService {
  readonly timeIdle = environment.GENERAL.CONFIG.TIME_IDLE;
  readonly timeOut = environment.GENERAL.CONFIG.TIMEOUT_IDLE;
  private last = Date.now();

  /** Counts as a sign of life, like a touch of the screen. */
  activity(): void {
    this.last = Date.now();
  }

  /** A watch that starts afresh with each subscription and ends with its time-out. */
  idleHandler(): Observable<IdleEvent> {
    return new Observable((events) => {
      let idle = false;
      this.activity();

      const look = () => {
        const seconds = Math.floor((Date.now() - this.last) / 1000);
        const left = this.timeIdle + this.timeOut - seconds;
        if (seconds < this.timeIdle) {
          if (idle) events.next({ action: 'ABORT_IDLE' });
          idle = false;
        } else if (left <= 0) {
          events.next({ action: 'TIMEOUT' });
          events.complete();
        } else {
          events.next(idle ? { action: 'STILL_IDLE', value: left } : { action: 'START_IDLE' });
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
}
