import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { firstValueFrom, Observable } from 'rxjs';
import { Answer, failed, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { StorageService } from '../storage/storage.service';
import { UtilsService } from '../utils/utils.service';

/** An entry of a catalogue: document types have a letter and a description, others a code and a name. */
export interface CatalogueItem {
  strAbreviatura?: string;
  strDescripcion?: string | null;
  id?: string;
  name?: string;
  idUnity?: string;
  /** A bank's number at the pension fund. */
  idHeinsohn?: string;
}

export interface Catalogue {
  catalogName: string;
  items: CatalogueItem[];
}

/** A text that the bank manages; its body is HTML. */
export interface CmsContent {
  title: string;
  body: string;
}

const { NAME_CONDITIONS } = constants.config;

/** The bank's lists of options and its managed texts. They need no session. */
@Injectable({ providedIn: 'root' })
export class CatalogueService {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly base = inject(UtilsService).getBaseUrl('web');

  getCatalogs(catalogName: string, options?: HttpRequestOptions): Observable<Answer<Catalogue>> {
    return this.http.post(`${this.base}${constants.servicePaths.apiGetCatalogue}`, { catalogName }, null, options);
  }

  getCatalogWithDigital(catalogName: string, options?: HttpRequestOptions): Observable<Answer<Catalogue>> {
    const body = { catalogName, applyDigital: true };
    return this.http.post(`${this.base}${constants.servicePaths.apiGetCatalogue}`, body, null, options);
  }

  /** The document types of a flow. */
  getNewCatalogWithDigital(
    body: { flow: string },
    headers: Record<string, string> | null = null,
    options?: HttpRequestOptions,
  ): Observable<Answer<{ data?: Catalogue }>> {
    return this.http.post(`${this.base}${constants.servicePaths.apiNewGetCatalog}`, body, headers, options);
  }

  getTexts<T = CmsContent[]>(value: string, options?: HttpRequestOptions): Observable<Answer<T>> {
    const path = `${constants.servicePaths.apiGetTexts}${buildQueryStringByObject({ value })}`;
    return this.http.get(`${this.base}${path}`, null, options);
  }

  /** Fetches the terms and conditions; the stored ones stay when none come. */
  async getTextsModals(): Promise<void> {
    const texts = await firstValueFrom(this.getTexts('terminosycondiciones'));
    if (!failed(texts) && texts[0]) await this.storage.set(NAME_CONDITIONS, texts[0]);
  }

  /** The terms and conditions, asked for again when none are stored; null when there are none to be had. */
  async getConditions(): Promise<CmsContent | null> {
    const stored = () => this.storage.get<CmsContent>(NAME_CONDITIONS);
    if (!(await stored())) await this.getTextsModals();
    return stored();
  }
}
