import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric } from '@shared/services/modal/modal.service';

/** Tells whether a bank account was registered for later use. The message shows only with a description. */
@Component({
  selector: 'app-modal-inscription',
  standalone: false,
  template: `
    <button appClose class="dialog__close" (click)="closeModal()"></button>
    <app-dialog-card [icon]="params().iconSrc">
      @if (params().messageDescription; as description) {
        <h2>{{ params().message }} {{ description }}</h2>
      }
    </app-dialog-card>
  `,
})
export class ModalInscriptionComponent {
  readonly params = input.required<ModalDataGeneric>();
  protected readonly closeModal = modalCloser();
}
