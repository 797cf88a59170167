import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { StartedPaymentService } from '@shared/services/transactions/started-payment.service';

/** A client who was paying while the app was loaded afresh gets to know the outcome, before anything else. */
export const tellPayment: CanActivateFn = async (_route, { url }) => {
  const router = inject(Router);
  const payment = await inject(StartedPaymentService).getLeft();
  return !payment || url === payment.result || router.parseUrl(payment.result);
};
