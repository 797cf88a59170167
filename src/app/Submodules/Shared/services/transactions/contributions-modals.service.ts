import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import { ModalDataGeneric, ModalService } from '../modal/modal.service';
import { VisitService } from '../visit/visit.service';

/** The dialogs that the flows share. */
@Injectable({ providedIn: 'root' })
export class ContributionsModalsService {
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  /** Whether the retry dialog is open, or about to be. */
  private isShowModal = false;
  /** The dialog that waits for the client's answer. */
  private question?: HTMLIonModalElement;

  constructor() {
    inject(VisitService).onEnd(() => (this.isShowModal = false));
    // What a page asks goes with the page.
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) void this.question?.dismiss();
    });
  }

  /**
   * Tells that something could not be loaded, and offers to repeat it or to leave for `route`. One at a time: a second
   * failure opens no second dialog.
   */
  async displayModalByErrorService(
    messageDescription: string,
    repeat: () => unknown,
    route: string = constants.endpoints.consolidated,
  ): Promise<void> {
    if (this.isShowModal) return;
    this.isShowModal = true;
    const choice = await this.offerRetry(messageDescription).finally(() => (this.isShowModal = false));
    if (choice === 'repeat') repeat();
    if (choice !== 'leave') return;
    await this.router.navigateByUrl(route);
    // Nothing of what has failed goes along.
    location.reload();
  }

  /** Asks a client who wants to leave a flow whether what was entered may be lost. `leave` runs if so. */
  async displayModalByCancelTransaction(leave: () => unknown): Promise<void> {
    this.question = await this.modals.openDialog(
      'cancelTransfer',
      { cssClass: 'modal-cancel modal-qor-display' },
      leave,
    );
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
    await this.modals.openDialog('transfersSlider', config, family);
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
    const config = { cssClass: 'modal-qor-generic', backdropDismiss: true };
    this.question = await this.modals.openDialog('twoOptions', config, params);
  }

  private async offerRetry(messageDescription: string): Promise<string | undefined> {
    const params: ModalDataGeneric = {
      iconSrc: constants.images.alertmodal,
      messageDescription,
      buttonOkData: { action: () => modal.dismiss(undefined, 'repeat') },
      buttonCancelData: { action: () => modal.dismiss(undefined, 'leave') },
    };
    const modal = await this.modals.openDialog('transferInfo', { cssClass: 'modal-qor-error-retry' }, params);
    this.question = modal;
    return (await modal.onDidDismiss()).role;
  }
}
