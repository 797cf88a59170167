import { Component, input } from '@angular/core';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';

/** Tells that an earlier payment has no outcome yet. Both buttons lead out of the flow. */
@Component({
  selector: 'app-modal-transfer-pending',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc" [heading]="params().message">
      <p>{{ params().messageDescription }}</p>
      @if (params().messageDescriptionSec; as description) {
        <p>{{ description }}</p>
      }
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonOkData?.action">
          {{ 'transactions.pending.MOVEMENTS' | translate }}
        </app-button-generic>
        <app-button-generic [action]="params().buttonCancelData?.action">
          {{ 'general.config.labels.CLOSE' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalTransferPendingComponent {
  readonly params = input.required<ModalDataGeneric>();
}
