import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable } from 'rxjs';
import { Answer, answerOf, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import { UtilsService } from '../utils/utils.service';
import { NOBODY } from '../visit/visit.service';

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

/** The bank's lists of options and its managed texts. They need no session. */
@Injectable({ providedIn: 'root' })
export class CatalogueService {
  private readonly http = inject(HttpCustomService);
  private readonly base = inject(UtilsService).getBaseUrl('web');
  /** Nothing older than this run counts: whoever accepts new terms must not have read the last ones. */
  private conditions?: Promise<CmsContent | undefined>;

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

  /** Fetches the terms and conditions. */
  async getTextsModals(): Promise<void> {
    this.conditions = answerOf(this.getTexts('terminosycondiciones', { visit: NOBODY })).then((texts) => texts?.[0]);
    await this.conditions;
  }

  /** The terms and conditions, asked for again when they didn't come; null when there are none to be had. */
  async getConditions(): Promise<CmsContent | null> {
    if (!(await this.conditions)) await this.getTextsModals();
    return (await this.conditions) ?? null;
  }
}
