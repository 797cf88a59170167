/*
 * Lets a navigation into the section pass unless a flag in the storage marks the transactions as
 * deactivated. In that case it presents a dialog and opens no route of the section.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { ModalLockedComponent } from '@commons/components/dialogs/modal-locked/modal-locked.component';
import { ModalService } from '@shared/services/modal/modal.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';

/** Tells clients whose transactions are blocked so, on every address of the section. They stay where they are. */
export const openTransactions: CanActivateFn = async () => {
  // All three are injected before the first await, because inject() no longer works once the
  // function has been suspended.
  const [modals, router, storage] = [inject(ModalService), inject(Router), inject(StorageService)];
  if (!(await storage.get(constants.config.storage.DEACTIVATED_TRANSACTIONS))) return true;
  await modals.presentModalLocked({
    component: ModalLockedComponent,
    cssClass: 'modal-cancellocked modal-qor-display',
    backdropDismiss: true,
  });
  // Before the first navigation has succeeded there is no page to stay on, and false would leave
  // the screen empty; the client is sent to the consolidated page instead.
  return router.navigated ? false : router.parseUrl(constants.endpoints.consolidated);
};
