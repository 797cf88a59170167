/*
 * Shows how a download of several statements went. DownloadResult reads the labels of the failed
 * and the succeeded statements from storage when a dialog is built and puts them into one signal;
 * the outcome and the sorted rows are computed from it. The two dialogs at the end add only a
 * template each: they draw nothing until the signal is filled, then choose icon and heading by the
 * outcome and hand the rows to the period list.
 */
import { Component, computed, Directive, inject, input, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { DevicePlatform } from '@shared/services/platform/platform';
import { StorageService } from '@shared/services/storage/storage.service';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import { spares } from '@shared/utils/unopened/spares';
import { PeriodRow, periodRows } from './period-rows';

const { mails } = constants;
/**
 * The override comes after the spread, so xDownload is the picture from spares even if
 * constants.images has one of that name.
 */
const images = { ...constants.images, xDownload: spares.images.xDownload };

/** The statements of a download, each with a mark for its outcome. */
@Component({
  selector: 'app-period-list',
  standalone: false,
  template: `
    @for (row of rows(); track row) {
      <p class="status" [class]="row.isDone ? 'status--done' : 'status--refused'">
        <img [src]="row.isDone ? images.tick : images.xDownload" alt="" />
        {{ row.label }}: {{ (row.isDone ? 'documents.DOWNLOAD.DONE' : 'documents.DOWNLOAD.NOT_DONE') | translate }}
      </p>
    }
  `,
})
export class PeriodListComponent {
  readonly rows = input.required<PeriodRow[]>();
  protected readonly images = images;
}

/** Base of the dialogs that tell how the download of several statements went, from what is stored of it. */
@Directive()
export abstract class DownloadResult {
  private readonly storage = inject(StorageService);
  private readonly device = inject(DevicePlatform);
  private readonly utils = inject(UtilsService);
  readonly params = input<unknown>();
  protected readonly images = images;
  protected readonly contact = mails.CONTACT;
  protected readonly close = modalCloser();
  /** Nothing until the lists are read: no outcome is shown before it is known. */
  protected readonly lists = signal<{ failed: string[]; succeeded: string[] } | undefined>(undefined);
  /**
   * One success is enough: with three failed statements and one succeeded this is true, the
   * heading tells of success, and the rows still name the failures. It is also false while lists
   * is unset, so the templates must ask lists() first.
   */
  protected readonly status = computed(() => !!this.lists()?.succeeded.length);
  protected readonly rows = computed(() => {
    // Before the lists are read, the empty pair gives no rows.
    const { failed, succeeded } = this.lists() ?? { failed: [], succeeded: [] };
    return periodRows(failed, succeeded);
  });
  /**
   * Device names other than 'ios' take the android text. This field reads device, which must
   * therefore stay declared above it, as fields are set in written order.
   */
  protected readonly succesMessagePlatform = `documents.DOWNLOAD.SAVED.${this.device.name === 'ios' ? 'ios' : 'android'}`;

  constructor() {
    // A constructor can't await, so the dialog is built at once and stays blank until the lists
    // arrive.
    void this.addStorageDocuments();
  }

  async addStorageDocuments(): Promise<void> {
    // The two reads run side by side and the signal is set after both, so a template never sees
    // one list without the other.
    const [failed, succeeded] = await Promise.all([
      this.storage.get<string[]>(spares.config.NAME_DOCUMENTS_FAILED),
      this.storage.get<string[]>(spares.config.NAME_DOCUMENTS_SUCCEEDED),
    ]);
    // A list that comes back null or undefined counts as empty. If both do, status is false and
    // the dialog shows its failure heading without rows.
    this.lists.set({ failed: failed ?? [], succeeded: succeeded ?? [] });
  }

  protected mailTo(): void {
    this.utils.mailTo();
  }
}

/** How a download of statements went, period by period. */
@Component({
  selector: 'app-modal-download-extract',
  standalone: false,
  template: `
    @if (lists()) {
      @if (status()) {
        <app-dialog-card [icon]="images.checkInscription" [heading]="succesMessagePlatform | translate">
          <app-period-list [rows]="rows()" />
        </app-dialog-card>
      } @else {
        <app-dialog-card [icon]="images.xDownload" [heading]="'documents.DOWNLOAD.FAILED' | translate">
          <p>{{ 'documents.DOWNLOAD.FAILED_TEXT' | translate }}</p>
          <p>{{ 'documents.DOWNLOAD.CONTACT' | translate }}</p>
          <button type="button" class="link" (click)="mailTo()">{{ contact }}</button>
          <app-period-list [rows]="rows()" />
          <div class="actions">
            <app-button-generic fill="solid" [action]="close">
              {{ 'documents.DOWNLOAD.BACK' | translate }}
            </app-button-generic>
          </div>
        </app-dialog-card>
      }
    }
  `,
})
export class ModalDownloadExtractComponent extends DownloadResult {}

/** How a download of many statements went: each is named with its own outcome. */
@Component({
  selector: 'app-modal-download-masivos',
  standalone: false,
  template: `
    @if (lists()) {
      <app-dialog-card
        [icon]="status() ? images.checkInscription : images.xDownload"
        [heading]="(status() ? succesMessagePlatform : 'documents.DOWNLOAD.UNAVAILABLE') | translate"
      >
        <app-period-list [rows]="rows()" />
      </app-dialog-card>
    }
  `,
})
export class ModalDownloadMasivosComponent extends DownloadResult {}
