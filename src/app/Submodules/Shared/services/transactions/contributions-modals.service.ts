import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import { ModalDataGeneric, ModalService } from '../modal/modal.service';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { VisitService } from '../visit/visit.service';

/** The dialogs that the flows share. */
@Injectable({ providedIn: 'root' })
export class ContributionsModalsService {
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  private readonly texts = inject(TranslateCustomService);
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

  /** Tells that an earlier payment has no outcome yet. From there the client goes to its movements, or to the position. */
  async displayModalPending(message: string, messageDescription: string, movements: string): Promise<void> {
    const goTo = (route: string) => ({ action: () => this.router.navigateByUrl(route) });
    const params: ModalDataGeneric = {
      iconSrc: constants.images.infoTwo,
      message,
      messageDescription,
      buttonOkData: goTo(movements),
      buttonCancelData: goTo(constants.endpoints.consolidated),
    };
    this.question = await this.modals.openDialog('transferPending', { cssClass: 'modal-qor-display' }, params);
  }

  /** Says one thing that the client has to know to go on. */
  async displayNotice(messageDescription: string): Promise<void> {
    const buttonOkData = { text: this.texts.instant('general.config.labels.ACCEPT') };
    const params: ModalDataGeneric = { iconSrc: constants.images.alert, messageDescription, buttonOkData };
    this.question = await this.modals.openDialog('generic', { cssClass: 'modal-qor-generic' }, params);
  }

  /** Offers other transactions: the pension fund's before the others, or only those of the collective funds. */
  async showTransfersAporte(family: 'Aporte' | 'Colectiva'): Promise<void> {
    const config = { cssClass: 'modal-transfers-sliders modal-qor-display', backdropDismiss: true };
    await this.modals.openDialog('transfersSlider', config, family);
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
