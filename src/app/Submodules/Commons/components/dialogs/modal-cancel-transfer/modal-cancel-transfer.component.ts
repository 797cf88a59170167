import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';

/** Asks whether the client wants to leave a flow, and gets what to do then. */
@Component({
  selector: 'app-modal-cancel-transfer',
  standalone: false,
  template: `
    <app-dialog-card [icon]="icon" [heading]="'transactions.fpv.labels.transactions.cancel.TITLE' | translate">
      <p>{{ 'transactions.fpv.labels.transactions.cancel.DESCRIPTION' | translate }}</p>
      <p>{{ 'transactions.fpv.labels.transactions.cancel.DESCRIPTION_SEC' | translate }}</p>
      <div class="actions">
        <app-button-generic id="modalCancel_Button_Continuar" fill="solid" [action]="closeModal">
          {{ 'transactions.fpv.labels.transactions.cancel.CONTINUE_BUTTON' | translate }}
        </app-button-generic>
        <app-button-generic id="modalCancel_Button_Cancel" [action]="params()">
          {{ 'transactions.fpv.labels.transactions.cancel.CANCEL_BUTTON' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalCancelTransferComponent {
  readonly params = input.required<() => unknown>();
  protected readonly icon = constants.images.alert;
  protected readonly closeModal = modalCloser();
}
