import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';
import { constants } from '@shared/utils/config/constants';

/** Tells whether a bank account was registered for later use. The message shows only with a description. */
@Component({
  selector: 'app-modal-inscription',
  standalone: false,
  template: `
    <button
      type="button"
      class="dialog__close"
      [attr.aria-label]="'general.config.labels.CLOSE' | translate"
      (click)="closeModal()"
    >
      <img [src]="clseImg" alt="" />
    </button>
    <app-dialog-card [icon]="params().iconSrc">
      @if (params().messageDescription; as description) {
        <h2>{{ params().message }} {{ description }}</h2>
      }
    </app-dialog-card>
  `,
})
export class ModalInscriptionComponent {
  readonly params = input.required<ModalDataGeneric>();
  protected readonly clseImg = constants.images.closeModal;
  protected readonly closeModal = modalCloser();
}
