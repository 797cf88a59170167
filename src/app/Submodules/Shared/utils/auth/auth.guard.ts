import { inject, Injectable } from '@angular/core';
import { CanActivate, Router, UrlTree } from '@angular/router';
import { AuthService } from '@shared/services/auth/auth.service';
import { constants } from '@shared/utils/config/constants';

/** Lets signed-in clients in and sends everybody else to the log-in page. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements CanActivate {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  async canActivate(): Promise<boolean | UrlTree> {
    return (await this.auth.isLoggedIn()) || this.router.parseUrl(constants.endpoints.login);
  }
}
