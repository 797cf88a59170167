/*
 * A variant of the locked dialog that reuses the template and the class of ModalLockedComponent.
 * It replaces only the language keys and what closing does: the dialog goes first, then the log-in
 * page opens.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';
import { ModalLockedComponent } from '../../dialogs/modal-locked/modal-locked.component';

/** The client can't sign in. The way on is the log-in page. */
@Component({
  selector: 'app-modal-user-locked',
  standalone: false,
  templateUrl: '../../dialogs/modal-locked/modal-locked.component.html',
})
export class ModalUserLockedComponent extends ModalLockedComponent {
  private readonly close = modalCloser();
  private readonly router = inject(Router);
  /**
   * Fields of a subclass are set after the base constructor has run, so code in that constructor
   * would not see these keys.
   */
  protected override readonly texts = {
    title: 'auth.general.MODAL.ERROR.LOGIN.title',
    message: 'auth.general.MODAL.ERROR.LOGIN.subtitle',
    button: 'menu.items.messages.HOME_DIALOG',
  };
  protected override readonly closeModal = async (): Promise<void> => {
    await this.close();
    await this.router.navigateByUrl(constants.endpoints.login);
  };
}
