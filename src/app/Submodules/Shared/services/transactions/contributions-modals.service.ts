import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import type { DialogName } from '../modal/dialogs';
import { ModalConfig, ModalDataGeneric, ModalService } from '../modal/modal.service';
import { VisitService } from '../visit/visit.service';

/** The dialogs that the flows share. One at a time: who taps twice, or has two failures, gets one. */
@Injectable({ providedIn: 'root' })
export class ContributionsModalsService {
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  /** Whether a dialog is open, or about to be. */
  private isShowModal = false;
  private modal?: HTMLIonModalElement;

  constructor() {
    inject(VisitService).onEnd(() => (this.isShowModal = false));
    // What a page asks goes with the page.
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) void this.modal?.dismiss();
    });
  }

  /** Tells that something could not be loaded, and offers to repeat it or to leave for `route`. */
  async displayModalByErrorService(
    messageDescription: string,
    repeat: () => unknown,
    route: string = constants.endpoints.consolidated,
  ): Promise<void> {
    const params: ModalDataGeneric = {
      iconSrc: constants.images.alertmodal,
      messageDescription,
      buttonOkData: { action: () => this.modal?.dismiss(undefined, 'repeat') },
      buttonCancelData: { action: () => this.modal?.dismiss(undefined, 'leave') },
    };
    const choice = await this.show('transferInfo', { cssClass: 'modal-qor-error-retry' }, params);
    if (choice === 'repeat') repeat();
    if (choice !== 'leave') return;
    await this.router.navigateByUrl(route);
    // Nothing of what has failed goes along.
    location.reload();
  }

  /** Asks a client who wants to leave a flow whether what was entered may be lost. `leave` runs if so. */
  async displayModalByCancelTransaction(leave: () => unknown): Promise<void> {
    await this.show('cancelTransfer', { cssClass: 'modal-cancel modal-qor-display' }, leave);
  }

  /** Tells that a withdrawal from the pension fund is still open. */
  async displayModalByPendingWithdrawFPV(): Promise<void> {
    await this.tell(constants.images.infoTwo, 'cancel.account.modal.TITLE', 'cancel.account.modal.MESSAGE');
  }

  /** Tells that a new distribution is the present one. */
  async displayModalByUnchanged(): Promise<void> {
    await this.tell(constants.images.alert, 'recomposition.details.errorRecomposition.MESSAGE');
  }

  /** Offers other transactions: the pension fund's before the others, or only those of the collective funds. */
  async showTransfersAporte(family: 'Aporte' | 'Colectiva'): Promise<void> {
    const config = { cssClass: 'modal-transfers-sliders modal-qor-display', backdropDismiss: true };
    await this.show('transfersSlider', config, family);
  }

  /** Says something about a pension account, by the ends of the language keys. */
  private async tell(iconSrc: string, message: string, description = ''): Promise<void> {
    const labels = 'transactions.fpv.labels.';
    const params: ModalDataGeneric = {
      iconSrc,
      message: labels + message,
      messageDescription: description && labels + description,
      buttonOkData: { text: 'menu.items.messages.CLOSE_DIALOG' },
    };
    await this.show('twoOptions', { cssClass: 'modal-qor-generic', backdropDismiss: true }, params);
  }

  /** Gives how the client has closed the dialog. */
  private async show(name: DialogName, config: Omit<ModalConfig, 'component'>, params: unknown) {
    if (this.isShowModal) return undefined;
    this.isShowModal = true;
    try {
      this.modal = await this.modals.openDialog(name, config, params);
      return (await this.modal.onDidDismiss()).role;
    } finally {
      this.isShowModal = false;
    }
  }
}
