/*
 * Holds back the accept button until the client has opened the document. The link opens the
 * address through DevicePlatform and then sets a signal that enables the button; accepting runs
 * the caller's action and closes the dialog, while cancelling only closes it.
 */
import { Component, inject, input, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import type { ModalDataGeneric } from '@shared/services/modal/modal.service';
import { DevicePlatform } from '@shared/services/platform/platform';

/** Asks for the acceptance of a document, whose address is the second description. Nobody accepts it unopened. */
@Component({
  selector: 'app-modal-condition-funds',
  standalone: false,
  template: `
    <app-dialog-card [heading]="params().message">
      <button type="button" class="link" (click)="openRegulation()">{{ params().messageDescription }}</button>
      <div class="actions">
        <app-button-generic fill="solid2" [status]="hasOpened() ? 'enabled' : 'disabled'" [action]="accept">
          {{ params().buttonOkData?.text }}
        </app-button-generic>
        <app-button-generic fill="cancel" [action]="close">{{ params().buttonCancelData?.text }}</app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalConditionFundsComponent {
  private readonly device = inject(DevicePlatform);
  protected readonly close = modalCloser();

  readonly params = input.required<ModalDataGeneric>();
  protected readonly hasOpened = signal(false);

  protected async openRegulation(): Promise<void> {
    const { messageDescriptionSec: address } = this.params();
    // Without an address nothing opens, and the accept button stays disabled.
    if (!address) return;
    await this.device.openPage(address);
    // Set only after openPage has resolved: if opening fails, the line isn't reached and the
    // document can't be accepted.
    this.hasOpened.set(true);
  }

  protected readonly accept = async (): Promise<void> => {
    // The caller's action is awaited before closing, so if it rejects, the dialog stays open.
    // Without an action it just closes.
    await this.params().buttonOkData?.action?.();
    await this.close();
  };
}
