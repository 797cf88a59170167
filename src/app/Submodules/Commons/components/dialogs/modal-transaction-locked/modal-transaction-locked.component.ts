import { Component } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';

/** This kind of transaction is disabled for the client. */
@Component({
  selector: 'app-modal-transaction-locked',
  standalone: false,
  template: `
    <app-dialog-card [icon]="icon" [heading]="'menu.items.messages.LOCKED_TRANSACTION_TITLE' | translate">
      <p>{{ 'menu.items.messages.LOCKED_TRANSACTION' | translate }}</p>
      <strong>{{ contact }}</strong>
      <div class="actions">
        <app-button-generic fill="solid" [action]="closeModal">
          {{ 'menu.items.messages.CLOSE_DIALOG' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalTransactionLockedComponent {
  protected readonly icon = constants.images.alert;
  protected readonly contact = constants.mails.CONTACT;
  protected readonly closeModal = modalCloser();
}
