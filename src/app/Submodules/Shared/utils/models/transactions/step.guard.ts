import { inject, Type } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import type { TransactionsFIC } from './transactions-fic';

/**
 * Opens a step of a flow that moves money only if what the client has chosen so far passes the step's rule, and was not
 * sent yet. Everybody else begins at the flow's first step, or, without having started it, at `notStarted`.
 *
 * `{ path: 'confirm', canActivate: [openStep(WithdrawalsService, hasAccount)], component: … }`
 */
export function openStep<T extends object>(
  flow: Type<TransactionsFIC<T>>,
  isReady: (data: Readonly<Partial<T>>) => boolean,
  notStarted?: string,
): CanActivateFn {
  return () => {
    const service = inject(flow);
    const elsewhere = service.getStateTransaction() ? service.home : (notStarted ?? service.home);
    return service.mayOpen(isReady) || inject(Router).parseUrl(elsewhere);
  };
}
