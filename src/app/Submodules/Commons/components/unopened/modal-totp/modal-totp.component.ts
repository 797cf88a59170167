/*
 * A notice with fixed texts, of which the caller may change only the icon and what the two buttons
 * do. An action that is given replaces closing and isn't followed by it, so it has to close the
 * dialog itself where needed.
 */
import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';

/** Tells the client that no codes can be checked at the moment. A button without an action closes it. */
@Component({
  selector: 'app-modal-totp',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc" [heading]="'menu.items.services.DESCRIPTION_TOTP_FAILED' | translate">
      <p>{{ 'menu.items.services.TEXT_MESSAGE_FAILED' | translate }}</p>
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonOkData?.action ?? closeModal">
          {{ 'menu.items.services.RETRY_DIALOG' | translate }}
        </app-button-generic>
        <app-button-generic fill="outline" [action]="params().buttonCancelData?.action ?? closeModal">
          {{ 'menu.items.services.HOME_DIALOG' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalTotpComponent {
  /**
   * With the empty default the dialog also works without params: no icon is passed on, and both
   * buttons close it.
   */
  readonly params = input<ModalDataGeneric>({});
  protected readonly closeModal = modalCloser();
}
