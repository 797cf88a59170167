/*
 * Three dialog cards about a download of statements: sent, running and failed. The first only
 * shows its heading. The running one starts a timer as soon as its inputs are set and closes
 * itself when the time is up. The failed one shows a contact button that hands over to
 * UtilsService, and a button back that runs the caller's cancel action or, without one, closes the
 * card.
 */
import { Component, DestroyRef, inject, input, OnInit } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import type { ModalDataGeneric } from '@shared/services/modal/modal.service';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import { spares } from '@shared/utils/unopened/spares';

const { images, mails } = constants;
/** How long the notice of a running download stands, in milliseconds. */
const TIMES = { short: 12_000, long: 16_000 };

/** Tells that the statements went to the client's address. */
@Component({
  selector: 'app-modal-download-masivosV2',
  standalone: false,
  template: `<app-dialog-card [icon]="icon" [heading]="'documents.DOWNLOAD.SENT' | translate" />`,
})
export class ModalDownloadMasivosV2Component {
  readonly params = input<unknown>();
  protected readonly icon = images.checkInscription;
}

/** Tells that statements are being downloaded, and goes by itself. */
@Component({
  selector: 'app-modal-download',
  standalone: false,
  template: `
    <app-dialog-card [icon]="icon" [heading]="'documents.DOWNLOAD.RUNNING' | translate">
      <p>{{ 'documents.PROGRESS.TEXT' | translate }}</p>
    </app-dialog-card>
  `,
})
export class ModalDownloadComponent implements OnInit {
  private readonly destroyed = inject(DestroyRef);
  readonly params = input<unknown>();
  /** The download takes longer. */
  readonly status = input(false);
  protected readonly icon = images.downloading;
  protected readonly close = modalCloser();

  ngOnInit(): void {
    // The timer starts here and not in the constructor, because status has its bound value only
    // after construction. With status true the notice closes after 16,000 ms, otherwise after
    // 12,000 ms.
    const timer = setTimeout(() => void this.close(), this.status() ? TIMES.long : TIMES.short);
    // If the notice goes before its time, the timer must go too, or close would still be called
    // for a dialog that is no longer there.
    this.destroyed.onDestroy(() => clearTimeout(timer));
  }
}

/** Tells that the statements could not be had. */
@Component({
  selector: 'app-modal-error-documents',
  standalone: false,
  template: `
    <app-dialog-card [icon]="params().iconSrc ?? icon" [heading]="'documents.DOWNLOAD.FAILED' | translate">
      <p>{{ 'documents.DOWNLOAD.FAILED_TEXT' | translate }}</p>
      <p>{{ 'documents.DOWNLOAD.CONTACT' | translate }}</p>
      <button type="button" class="link" (click)="mailTo()">{{ contact }}</button>
      <div class="actions">
        <app-button-generic fill="solid" [action]="params().buttonCancelData?.action ?? closeModal">
          {{ 'documents.DOWNLOAD.BACK' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalErrorDocumentsComponent {
  private readonly utils = inject(UtilsService);
  /**
   * The empty default lets the template read iconSrc and buttonCancelData when the caller passes
   * nothing; icon and closeModal then step in.
   */
  readonly params = input<ModalDataGeneric>({});
  protected readonly icon = spares.images.xDownload;
  protected readonly contact = mails.CONTACT;
  protected readonly closeModal = modalCloser();

  protected mailTo(): void {
    this.utils.mailTo();
  }
}
