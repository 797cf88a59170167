import { Component, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** Tells that the bank is making the statements. It can't be closed: the page takes it away with the answer. */
@Component({
  selector: 'app-modal-download-extracts',
  standalone: false,
  template: `
    <app-sheet [isOpen]="isOpen()" [locked]="true" [label]="'documents.PROGRESS.TITLE' | translate">
      <app-dialog-card [icon]="icon" [heading]="'documents.PROGRESS.TITLE' | translate">
        <p>{{ 'documents.PROGRESS.TEXT' | translate }}</p>
      </app-dialog-card>
    </app-sheet>
  `,
})
export class ModalDownloadExtractsComponent {
  readonly isOpen = input(false);
  protected readonly icon = constants.images.downloading;
}
