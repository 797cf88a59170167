import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { AuthService } from '@shared/services/auth/auth.service';
import { constants } from '@shared/utils/config/constants';

const { auth: pages, consolidated } = constants.endpoints;

/**
 * The way into the sign-in's first pages: whoever comes here starts anew, and what an earlier client left has ended. A
 * signed-in client whom the browser's history leads here goes on to the position.
 */
export const startAnew: CanActivateFn = async () => {
  const auth = inject(AuthService);
  const router = inject(Router);
  if (router.currentNavigation()?.trigger === 'popstate' && (await auth.isLoggedIn()))
    return router.parseUrl(consolidated);
  auth.startAnew();
  return true;
};

/** The way to the second factor: only while a code is awaited, and never past open terms. */
export const codeAwaited: CanActivateFn = async () => {
  const auth = inject(AuthService);
  const router = inject(Router);
  const attempt = auth.getUserDataSession();
  if (attempt?.isCodeAwaited) return true;
  if (await auth.isLoggedIn()) return router.parseUrl(consolidated);
  // Somebody who moves on in the history while an attempt is under way has left it.
  if (!attempt?.terms) auth.startAnew();
  return router.parseUrl(pages.login.home);
};
