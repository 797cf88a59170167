import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { HandleErrorsService } from '../../handle-errors/handle-errors.service';
import { LoadingService } from '../../loading/loading.service';
import { ModalService } from '../../modal/modal.service';
import { AuthService } from '../../auth/auth.service';

/** What ends or bars a client's way for another reason than the client's own wish. The first page does without. */
@Injectable({ providedIn: 'root' })
export class AccessNoticesService {
  private readonly auth = inject(AuthService);
  private readonly errors = inject(HandleErrorsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  /** No codes can be checked: the client tries again later, or leaves. */
  async displayModalTotp(): Promise<HTMLIonModalElement> {
    await this.loading.dismiss();
    return this.modals.openDialog(
      'totpFailed',
      { cssClass: 'modal-totp modal-qor-display' },
      { iconSrc: constants.images.infoTwo, buttonCancelData: { action: () => this.auth.logout() } },
    );
  }

  openModalUserLocked(): Promise<HTMLIonModalElement> {
    return this.modals.openDialog('userLocked', {
      cssClass: 'modal-cancellocked modal-qor-display',
      backdropDismiss: true,
    });
  }

  /** Ends the session after a failure that leaves no way on. */
  openModalError(): Promise<void> {
    return this.auth.logout();
  }

  /** The same, once the client has read why. */
  async openModalService(): Promise<void> {
    await this.loading.dismiss();
    // A session that has expired has a dialog of its own.
    const notice = (await this.errors.openErrorServicesModal()) ?? this.modals.getModal();
    await notice?.onDidDismiss();
    await this.auth.logout();
  }

  /** Ends whatever stands of a client. Only somebody without a session stays on the page. */
  async logoutAlternative(): Promise<void> {
    if (await this.auth.isLoggedIn()) await this.auth.logout();
    else this.auth.startAnew();
    await this.auth.ready();
  }
}
