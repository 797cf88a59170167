import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';

/** The retry dialog of the flows. */
@Component({
  selector: 'app-modal-transfer-info',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc" [heading]="params().messageDescription">
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonOkData?.action ?? closeModal">
          {{ 'transactions.retry.RELOAD' | translate }}
        </app-button-generic>
        <app-button-generic [action]="params().buttonCancelData?.action ?? closeModal">
          {{ 'transactions.retry.LEAVE' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalTransferInfoComponent {
  readonly params = input.required<ModalDataGeneric>();
  protected readonly closeModal = modalCloser();
}
