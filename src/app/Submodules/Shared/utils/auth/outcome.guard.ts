import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { StartedOrderService } from '@shared/services/transactions/started-order.service';

/** A client whose order was under way while the app was loaded afresh hears of it before anything else. */
export const tellOutcome: CanActivateFn = async (_route, { url }) => {
  const router = inject(Router);
  const page = await inject(StartedOrderService).getOutcomePage(url);
  return !page || url === page || router.parseUrl(page);
};
