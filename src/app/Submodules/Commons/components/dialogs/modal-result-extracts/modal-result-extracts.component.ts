import { Component, computed, inject, input } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import type { ExtractResultParams } from '@shared/services/modal/modal.service';
import { DevicePlatform } from '@shared/services/platform/platform';
import { constants } from '@shared/utils/config/constants';

const SENT = 'documents.RESULT.SENT';

/** Tells how the request for a statement, or for a new password, went. */
@Component({
  selector: 'app-modal-result-extracts',
  standalone: false,
  template: `
    <button appClose class="dialog__close" (click)="closeModal()"></button>
    <app-dialog-card [icon]="params().status ? icons.checkInscription : icons.alert">
      <h2>{{ text() | translate }} {{ email() }}</h2>
      @if (period(); as period) {
        <p class="status status--done"><img [src]="icons.tick" alt="" /> {{ period }}</p>
      }
    </app-dialog-card>
  `,
})
export class ModalResultExtractsComponent {
  private readonly device = inject(DevicePlatform);
  readonly params = input.required<ExtractResultParams>();

  protected readonly icons = constants.images;
  protected readonly closeModal = modalCloser();
  protected readonly text = computed(() => {
    const { status, isDownload, isUnsaved, changePassword } = this.params();
    if (isUnsaved) return 'documents.RESULT.NOT_SAVED';
    if (!status) return 'documents.RESULT.FAILED';
    if (changePassword) return 'documents.RESULT.PASSWORD';
    if (!isDownload) return SENT;
    // Only Android has a folder that can be named.
    return this.device.name === 'android' ? 'documents.RESULT.SAVED.android' : 'documents.RESULT.SAVED.ios';
  });
  /** Where the statements went, if they were sent. */
  protected readonly email = computed(() => (this.text() === SENT ? this.params().emails?.[0] : undefined));
  protected readonly period = computed(() => {
    const { month, year } = this.params().files ?? {};
    return [month, year].filter(Boolean).join(' ');
  });
}
