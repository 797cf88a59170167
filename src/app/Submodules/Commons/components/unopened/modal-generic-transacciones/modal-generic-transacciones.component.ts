/*
 * A general notice filled wholly by its caller: icon, heading, up to two paragraphs and up to two
 * buttons, where a part that isn't given is left out. Nothing goes through the translate pipe, so
 * callers must pass finished texts and not language keys.
 */
import { Component, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalButtonData, ModalDataGeneric } from '@shared/services/modal/modal.service';

/** A notice of the transactions. Its texts stand as they are given. */
@Component({
  selector: 'app-modal-generic-transacciones',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc" [heading]="params().message">
      @if (params().messageDescription; as description) {
        <p>{{ description }}</p>
      }
      @if (params().messageDescriptionSec; as description) {
        <p class="quiet">{{ description }}</p>
      }
      <div class="actions">
        @if (params().buttonOkData; as ok) {
          <app-button-generic fill="solid" [action]="actionOf(ok)">{{ ok.text }}</app-button-generic>
        }
        @if (params().buttonCancelData; as cancel) {
          <app-button-generic fill="outline" [action]="actionOf(cancel)">{{ cancel.text }}</app-button-generic>
        }
      </div>
    </app-dialog-card>
  `,
})
export class ModalGenericTransaccionesComponent {
  private readonly close = modalCloser();
  readonly params = input.required<ModalDataGeneric>();

  protected actionOf(button: ModalButtonData): () => unknown {
    // A given action takes the place of closing, so it must close the dialog itself if that is
    // wanted. The same function comes back on each rendering, which keeps the button's input
    // unchanged.
    return button.action ?? this.close;
  }
}
