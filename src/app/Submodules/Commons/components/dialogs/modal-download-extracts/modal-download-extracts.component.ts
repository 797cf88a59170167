import { Component, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** Tells that the bank is making the statements. It can't be closed: whoever shows it takes it away with the answer. */
@Component({
  selector: 'app-modal-download-extracts',
  standalone: false,
  template: `
    <ng-template #card>
      <app-dialog-card [icon]="icon" [heading]="'documents.PROGRESS.TITLE' | translate">
        <p>{{ 'documents.PROGRESS.TEXT' | translate }}</p>
      </app-dialog-card>
    </ng-template>
    @if (params()) {
      <ng-container [ngTemplateOutlet]="card" />
    } @else {
      <app-sheet [isOpen]="isOpen()" [locked]="true" [label]="'documents.PROGRESS.TITLE' | translate">
        <ng-container [ngTemplateOutlet]="card" />
      </app-sheet>
    }
  `,
})
export class ModalDownloadExtractsComponent {
  readonly isOpen = input(false);
  /** Given where the notice is a dialog already, and needs no sheet of its own. */
  readonly params = input<unknown>();
  protected readonly icon = constants.images.downloading;
}
