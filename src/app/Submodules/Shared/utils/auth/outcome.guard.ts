import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { IdleService } from '@shared/services/idle/idle.service';
import { StartedOrderService } from '@shared/services/transactions/started-order.service';

/** A client whose order was under way while the app was loaded afresh hears of it before anything else. */
export const tellOutcome: CanActivateFn = async (_route, { url }) => {
  const router = inject(Router);
  const page = await inject(StartedOrderService).getOutcomePage(url);
  return !page || url === page || router.parseUrl(page);
};

/**
 * The same before the sign-in, which ends a session: who types the app's own address while an order is under way would
 * sign in anew, see nothing of it and order again. A session that was left alone for too long ends all the same.
 */
export const tellOutcomeFirst: CanActivateFn = (route, state) =>
  !inject(IdleService).isLive || tellOutcome(route, state);
