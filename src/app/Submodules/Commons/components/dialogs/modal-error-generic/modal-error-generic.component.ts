import { Component, computed, inject, input } from '@angular/core';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';

/** What the bank refused, and the way on. The action closes the dialog itself. */
export interface ModalDataErrorGeneric {
  title: string;
  message: string;
  buttonParams: { label: string; action: () => unknown };
}

/** Tells why the bank refuses something, and where to ask. */
@Component({
  selector: 'app-modal-error-generic',
  standalone: false,
  template: `
    <app-dialog-card [icon]="icon" [heading]="params().title">
      <p>{{ sentence() }} {{ 'transactions.modalError.LABEL_MESSAGE' | translate }}</p>
      <button type="button" class="link" (click)="mailTo()">{{ contact }}</button>
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonParams.action">
          {{ params().buttonParams.label }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalErrorGenericComponent {
  private readonly utils = inject(UtilsService);
  readonly params = input.required<ModalDataErrorGeneric>();
  protected readonly icon = constants.images.infoContrast;
  protected readonly contact = constants.mails.CONTACT;
  /** The bank ends some of its messages with a full stop, and others not. */
  protected readonly sentence = computed(() => this.params().message.trim().replace(/[^.]$/, '$&.'));

  protected mailTo(): void {
    this.utils.mailTo();
  }
}
