import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';

/** Tells that a withdrawal from the pension fund is still open, so that nothing else begins there. Its texts are language keys. */
@Component({
  selector: 'app-modal-pending',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc" [heading]="params().message ?? '' | translate">
      @if (params().messageDescription; as description) {
        <p>{{ description | translate }}</p>
      }
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonCancelData?.action ?? closeModal">
          {{ 'general.config.labels.CLOSE' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalPendingComponent {
  readonly params = input.required<ModalDataGeneric>();
  protected readonly closeModal = modalCloser();
}
