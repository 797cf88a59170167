import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { Period } from '@shared/utils/lists';
import { Observable } from 'rxjs';
import { Answer, HttpCustomService } from '../http/http-custom.service';
import { ModalService } from '../modal/modal.service';
import { DevicePlatform } from '../platform/platform';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { UtilsService } from '../utils/utils.service';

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

const { servicePaths } = constants;

/** Asks the bank for statements and gives them to the client. */
@Injectable({ providedIn: 'root' })
export class DocumentsService {
  private readonly http = inject(HttpCustomService);
  private readonly modals = inject(ModalService);
  private readonly device = inject(DevicePlatform);
  private readonly texts = inject(TranslateCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('portal');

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
    try {
      // What is no statement would be kept as a file that never opens.
      if (!atob(data).includes('%PDF-')) throw new Error('This is no PDF file.');
      if (!(await this.device.saveFile(fileName, data))) return;
      const [, year, month] = /^(\d{4})(\d\d)$/.exec(period) ?? ['', period];
      const files = { month: this.validMonth(month), year };
      this.modals.openExtractDowloadResult({ status: true, isDownload: true, files });
    } catch (error) {
      console.error('A statement could not be saved.', error);
      this.modals.openExtractSendEmailResult({ status: false, isDownload: true });
    }
  }

  /** The name of a month by its two digits. */
  validMonth(value: string | undefined): string | undefined {
    const key = `documents.MONTH.${value}`;
    const name = this.texts.instant(key);
    return name === key ? undefined : name;
  }
}
