import { inject, Injectable } from '@angular/core';
import { CanActivate, Router, UrlTree } from '@angular/router';
import { AuthService } from '@shared/services/auth/auth.service';
import { IdleService } from '@shared/services/idle/idle.service';
import { StartedOrderService } from '@shared/services/transactions/started-order.service';
import { constants } from '@shared/utils/config/constants';

/** Lets signed-in clients in and sends everybody else to the log-in page, also who comes back after too long. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements CanActivate {
  private readonly auth = inject(AuthService);
  private readonly idle = inject(IdleService);
  private readonly started = inject(StartedOrderService);
  private readonly router = inject(Router);

  async canActivate(): Promise<boolean | UrlTree> {
    if (!(await this.auth.isLoggedIn())) return this.router.parseUrl(constants.endpoints.login);
    // Who pays elsewhere hasn't gone away, though the page was loaded afresh meanwhile.
    if (!this.idle.isLive && (await this.started.isPaying())) this.idle.activity();
    if (this.idle.isLive) return true;
    // Also where the phone has ended the page in the background, and with it all that told how long the client was away.
    await this.auth.logout();
    return false;
  }
}
