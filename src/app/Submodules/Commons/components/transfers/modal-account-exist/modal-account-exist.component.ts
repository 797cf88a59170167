import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** Tells that a typed bank account is one of the client's already, and offers to go on with that. The page closes it. */
@Component({
  selector: 'app-modal-account-exist',
  standalone: false,
  template: `
    <app-sheet
      cssClass="modal-qor-display"
      [label]="'transactions.fic.labels.withdraw.EXISTS' | translate"
      [isOpen]="isOpen()"
      (closed)="closed.emit()"
    >
      <app-dialog-card [icon]="icon" [heading]="'transactions.fic.labels.withdraw.EXISTS' | translate">
        <div class="actions">
          <app-button-generic id="auth-login-btn" fill="solid" [action]="onClick()">
            {{ 'transactions.fic.labels.withdraw.USE_EXISTING' | translate }}
          </app-button-generic>
        </div>
      </app-dialog-card>
    </app-sheet>
  `,
})
export class ModalAccountExistComponent {
  /** The client's account that is the same as the typed one. */
  readonly accountExist = input<unknown>();
  readonly isOpen = input(false);
  readonly onClick = input<() => unknown>(() => undefined);
  /** The client has dismissed the sheet. */
  readonly closed = output<void>();
  protected readonly icon = constants.images.alert;
}
