import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { Period } from '@shared/utils/lists';
import { firstValueFrom, Observable } from 'rxjs';
import { FileService } from '../file/file.service';
import { Answer, failed, HttpCustomService, isTold } from '../http/http-custom.service';
import { ModalService } from '../modal/modal.service';
import { DevicePlatform } from '../platform/platform';
import { LastPositionService } from '../position/last-position.service';
import { StorageService } from '../storage/storage.service';
import type { TextItem } from '../translate/texts';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { UtilsService } from '../utils/utils.service';
import { spares } from '@shared/utils/unopened/spares';

/** What can be asked for of one kind of document. */
export interface DocumentTypeEntry {
  description: string;
  inputs?: DocumentInput[];
}

/** The periods of an issuer, or one of the ways in which it divides them ("anual", "mensual"). */
export interface DocumentInput {
  parentValue?: string;
  value?: string;
  values_left?: Period[];
  values_right?: Period[];
  inputs?: DocumentInput[];
}

/** The kinds of documents by their issuer. */
export type DocumentMetadata = Partial<Record<'fpv' | 'commissionAgent', DocumentTypeEntry[]>>;

/** One statement. */
export interface StatementRequest {
  account: string;
  documentType: 'extracto';
  /** The issuer. */
  fiduciary: string;
  /** A month (yyyyMM) or a year. */
  period: string;
}

export interface StatementBatchRequest {
  requestSearchDocumentsList: StatementRequest[];
  type: 'FVP' | 'FIC';
}

/** Whose statements the client can ask for. */
export interface DocumentOwnerOption extends TextItem {
  id: 'fpv' | 'commissionAgent';
  name: string;
}

/** What kind of documents is asked for. A certificate is made from a model of that name. */
export interface DocumentsOptions {
  documentType: 'extracto' | 'certificacion';
  formatName?: string;
}

const { servicePaths } = constants;

const OWNERS: Record<DocumentOwnerOption['id'], DocumentOwnerOption> = {
  fpv: { id: 'fpv', labelCode: 'documents.config.labels.SELECT_OPTIONS.FPV', text: '', name: 'fiduciaria' },
  commissionAgent: {
    id: 'commissionAgent',
    labelCode: 'documents.config.labels.SELECT_OPTIONS.COMMISSION_AGENT',
    text: '',
    name: 'comisionista',
  },
};

/** The names of the months by their two digits. */
const MONTHS: Partial<Record<string, string>> = {
  '01': 'documents.MONTH.01',
  '02': 'documents.MONTH.02',
  '03': 'documents.MONTH.03',
  '04': 'documents.MONTH.04',
  '05': 'documents.MONTH.05',
  '06': 'documents.MONTH.06',
  '07': 'documents.MONTH.07',
  '08': 'documents.MONTH.08',
  '09': 'documents.MONTH.09',
  '10': 'documents.MONTH.10',
  '11': 'documents.MONTH.11',
  '12': 'documents.MONTH.12',
};

/** Asks the bank for statements and gives them to the client. */
@Injectable({ providedIn: 'root' })
export class DocumentsService {
  private readonly http = inject(HttpCustomService);
  private readonly modals = inject(ModalService);
  private readonly device = inject(DevicePlatform);
  private readonly position = inject(LastPositionService);
  private readonly texts = inject(TranslateCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

  /** The issuer or the account that was chosen last. */
  private entityOrProduct?: unknown;

  setEntityOrProduct(entity: unknown): void {
    this.entityOrProduct = entity;
  }

  async getDocumentsSelectOptions(): Promise<DocumentOwnerOption[]> {
    const options: DocumentOwnerOption[] = [];
    if (await this.position.hasUserFPV()) options.push(OWNERS.fpv);
    if (await this.position.hasUserTraditionalMarket()) options.push(OWNERS.commissionAgent);
    return this.texts.getTextsFromArray(options);
  }

  /** What can be asked for. */
  getTypesDocuments(): Observable<Answer<DocumentMetadata>> {
    return this.http.get(`${this.base}${servicePaths.apiGetDocumentsMetadata}`);
  }

  /** One statement: a PDF file as base64 text, or null when there is none. */
  getExtract(data: StatementRequest): Observable<Answer<{ data?: string | null }>> {
    return this.http.post(`${this.base}${servicePaths.apiGetDocuments}`, data, null);
  }

  /** Several statements, which the bank sends to the client's addresses. */
  getExtracts(data: StatementBatchRequest): Observable<Answer<{ data?: unknown; emails?: string[] }>> {
    return this.http.post(`${this.base}${servicePaths.apiGetDocumentsEmail}`, data, null);
  }

  /** Saves or shares a statement and tells how that went. */
  async buildDocument(data: string, fileName: string, period: string): Promise<void> {
    // What is no statement would be kept as a file that never opens.
    if (!this.isPdf(data)) {
      this.modals.openExtractSendEmailResult({ status: false, isDownload: true });
      return;
    }
    try {
      if (!(await this.device.saveFile(fileName, data))) return;
      const [, year, month] = /^(\d{4})(\d\d)$/.exec(period) ?? ['', period];
      const files = { month: this.validMonth(month), year };
      this.modals.openExtractDowloadResult({ status: true, isDownload: true, files });
    } catch (error) {
      console.error('A statement could not be saved.', error);
      this.modals.openExtractSendEmailResult({ status: false, isDownload: true, isUnsaved: true });
    }
  }

  /** The name of a month by its two digits; none for what is no month. */
  validMonth(value = ''): string | undefined {
    const key = MONTHS[value];
    return key && this.texts.instant(key);
  }

  private isPdf(data: string): boolean {
    try {
      return atob(data).includes('%PDF-');
    } catch {
      return false;
    }
  }

  // Nobody calls what follows.

  private readonly storage = inject(StorageService);
  private readonly files = inject(FileService);

  /** Documents of the brokerage, by mail. */
  getDocuments(dataBody: object, options: DocumentsOptions): Promise<void> {
    return this.requestDocuments(dataBody, options, 'FIC');
  }

  /** Documents of the pension fund, by mail. */
  getDocumentsFVP(dataBody: object, options: DocumentsOptions): Promise<void> {
    return this.requestDocuments(dataBody, options, 'FVP');
  }

  /** Has documents sent to the client's address, and tells whether they were. */
  async requestDocuments(
    dataBody: object,
    { documentType, formatName }: DocumentsOptions,
    type: StatementBatchRequest['type'],
  ): Promise<void> {
    const [path, body] =
      documentType === 'certificacion'
        ? [servicePaths.apiGetDocumentGeneral, { dataObject: dataBody, formatName }]
        : [servicePaths.apiGetDocumentsEmail, { requestSearchDocumentsList: dataBody, type }];
    const progress = await this.modals.openDownloadExtract(true);
    const request = this.http.post<{ message?: string; data?: unknown }>(`${this.base}${path}`, body, null);
    const answer = await firstValueFrom(request);
    await progress.dismiss();
    if (isTold(answer)) return;
    // A good word without documents is a failure, too.
    const isSent = !failed(answer) && answer.message === 'Success' && answer.data !== null;
    if (isSent) await this.modals.openDownloadExtractMasivosResultV2();
    else await this.modals.openDialog('documentsFailed', { cssClass: 'modal-qor-generic' });
  }

  /** Forgets how the last download went. */
  async clearVariables(): Promise<void> {
    await this.storage.set(spares.config.NAME_DOCUMENTS_FAILED, []);
    await this.storage.set(spares.config.NAME_DOCUMENTS_SUCCEEDED, []);
  }

  /** Hands a document to the browser, under a name of its own. */
  onDownloadFile({ fileEncode, filename }: { fileEncode: string; filename: string }): void {
    const file = this.files.getBlobFromBase64(fileEncode, 'application/pdf');
    this.files.downloadFile(file, `${filename}-${Date.now()}.pdf`);
  }
}
