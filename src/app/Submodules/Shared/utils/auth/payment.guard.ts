import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { StartedPaymentService } from '@shared/services/transactions/started-payment.service';

/** A client whose payment or order was under way while the app was loaded afresh hears of it before anything else. */
export const tellPayment: CanActivateFn = async (_route, { url }) => {
  const router = inject(Router);
  const page = await inject(StartedPaymentService).getPageOfLeft();
  return !page || url === page || router.parseUrl(page);
};
