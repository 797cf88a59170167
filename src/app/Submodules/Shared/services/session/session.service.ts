import { inject, Injectable } from '@angular/core';
import { Subscription } from 'rxjs';
import { AuthService } from '../auth/auth.service';
import { IdleService } from '../idle/idle.service';

/** Ends the session of a client who has left the app alone, or whose session the bank no longer accepts. */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly auth = inject(AuthService);
  private readonly idle = inject(IdleService);

  /** The live watch. */
  idleSusbription?: Subscription;

  /** Makes sure that a signed-in client is watched; asked often, it keeps one watch. */
  onInitApp(): void {
    this.idle.begin();
    this.initIdler();
  }

  /** Starts the watch, unless one is live. On the sign-in pages it looks after what a client has begun there. */
  initIdler(): void {
    if (this.idleSusbription && !this.idleSusbription.closed) return;
    this.idleSusbription = this.idle.idleHandler().subscribe((event) => {
      // Whatever stands has to go: nobody asks a store first, which may fail.
      if (event.action === 'TIMEOUT') void this.closeSession();
    });
  }

  /** The bank refused the session's token: tells the client, whose answer ends the session. */
  async isExpiredSession(): Promise<void> {
    if ((await this.auth.expiredSession()) === true) await this.closeSession();
  }

  async closeSession(): Promise<void> {
    try {
      await this.auth.logout();
    } finally {
      this.idleSusbription?.unsubscribe();
    }
  }
}
