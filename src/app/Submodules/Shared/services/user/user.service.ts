import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { pageStays } from '@shared/utils/page-stays';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { Observable, Subject } from 'rxjs';
import { CacheService } from '../cache/cache.service';
import { Answer, answerOf, HttpCustomService, HttpRequestOptions } from '../http/http-custom.service';
import type { AsesorData, ConsolidatedPosition, VykAccount } from '../position/records';
import { StorageService } from '../storage/storage.service';
import { UtilsService } from '../utils/utils.service';

/** The client's attributes, by name. */
export type UserAttributes = Record<string, string>;

/** Which groups of transactions the client may use. */
export interface UserPermissions {
  globalFilter: { comisionista: boolean; fiduciaria: boolean };
}

const { cacheData, config } = constants;

/** What the app knows about the signed-in client between its pages. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly http = inject(HttpCustomService);
  private readonly storage = inject(StorageService);
  private readonly utils = inject(UtilsService);
  private readonly accessLogin = `${this.utils.getBaseUrl('portal')}${constants.servicePaths.apiAccessLogin}`;
  private lastConexion?: Promise<void>;

  readonly status = { active: 'ACTIVO', inactive: 'INACTIVO', locked: 'BLOQUEADO' } as const;
  /** Fires after another account has become the active one. */
  readonly changedActualAccount = new Subject<void>();
  /** Asks the page of a pension product to load its accounts anew. */
  readonly alternativesAccounts = new Subject<void>();

  /** Asks once for what the client may do with the active account. `isAhead`: no page needs it yet. */
  async keepPermissions(accountVyk: string, isAhead = false): Promise<void> {
    const cache = CacheService.getInstance();
    const isActive = async () => accountVyk === (await this.getActualVykAccount());
    if (cache.getCache(cacheData.USER_PERMISSIONS) || !(await isActive())) return;
    const permissions = await answerOf(this.getUserPermissions(accountVyk, { isAhead }));
    // An answer without the rights doesn't say that there are none.
    if (permissions?.globalFilter && (await isActive())) cache.setCache(cacheData.USER_PERMISSIONS, permissions);
  }

  getActualVykAccount(): Promise<string | null> {
    return this.storage.get(config.NAME_ACTUAL_VYK_ACCOUNT);
  }

  setActualVykAccount(account: VykAccount): Promise<void> {
    return this.storage.set(config.NAME_ACTUAL_VYK_ACCOUNT, account.vykAccount);
  }

  /** The account that was active before the last switch. */
  getOriginVykAccount(): Promise<string | null> {
    return this.storage.get(config.NAME_ORIGIN_VYK_ACCOUNT);
  }

  setOriginVykAccount(account: string): Promise<void> {
    return this.storage.set(config.NAME_ORIGIN_VYK_ACCOUNT, account);
  }

  getVykAccounts(): Promise<VykAccount[] | null> {
    return this.storage.get(config.NAME_VYK_ACCOUNTS);
  }

  setVykAccounts(accounts: VykAccount[] | null): Promise<void> {
    return this.storage.set(config.NAME_VYK_ACCOUNTS, accounts);
  }

  /** The record of the active account. */
  async getActualVykRecord(): Promise<VykAccount | undefined> {
    const [active, accounts] = await Promise.all([this.getActualVykAccount(), this.getVykAccounts()]);
    return accounts?.find(({ vykAccount }) => vykAccount === active);
  }

  /** Keeps the accounts of a position and applies the status of the active one. */
  async setAccountsAndStateUserActual({ vykAccounts }: Pick<ConsolidatedPosition, 'vykAccounts'>): Promise<void> {
    await this.setVykAccounts(vykAccounts);
    const status = (await this.getActualVykRecord())?.statusCustomer;
    if (status) await this.setStatusUserActual(status);
  }

  /** Turns a client's status into the flags that open and close the transactions. */
  async setStatusUserActual(status: string): Promise<void> {
    const { DEACTIVATED_TRANSACTIONS, USER_LOCKED } = config.storage;
    if (status === this.status.active || status === this.status.locked) {
      await this.storage.set(DEACTIVATED_TRANSACTIONS, status === this.status.locked);
      await this.storage.set(USER_LOCKED, false);
    } else if (status === this.status.inactive) {
      await this.storage.set(USER_LOCKED, true);
    }
  }

  async getDataUser(): Promise<UserAttributes> {
    const stored = await this.storage.get<UserAttributes>(config.NAME_USERDATA);
    return stored ?? { given_name: '', middle_name: '', family_name: '' };
  }

  setAsesorData({ extAssessor, mailAssessor, phoneAssessor }: AsesorData): Promise<void> {
    return this.storage.set(config.NAME_ASESOR_DATA, { extAssessor, mailAssessor, phoneAssessor });
  }

  getUserPermissions(accountVyk?: string | null, options?: HttpRequestOptions): Observable<Answer<UserPermissions>> {
    const path = `${constants.servicePaths.apiUserPermissions}${buildQueryStringByObject({ accountVyk })}`;
    return this.http.get(`${this.utils.getBaseUrl('portal')}${path}`, null, options);
  }

  /** When the client was here before, in milliseconds: blank on a first visit, nothing if the bank hasn't told. */
  async getLastConexionUserStorage(): Promise<string | null> {
    // The answer may come later than the page that shows it.
    await this.getLastConexionUserAPI();
    const last = await this.storage.get<string | false>(config.NAME_LAST_CONEXION);
    return last === false ? null : last;
  }

  /** Asks the bank, once in a session, when the client was here before, and then tells it of this visit. */
  getLastConexionUserAPI(): Promise<void> {
    this.lastConexion ??= this.askLastConexion();
    return this.lastConexion;
  }

  setLastConexionUser(date: Date): void {
    this.http.post(this.accessLogin, date).subscribe();
  }

  private async askLastConexion(): Promise<void> {
    // After a reload it is asked only what the last run has not lived to hear.
    if ((await this.storage.get(config.NAME_LAST_CONEXION)) !== null) return;
    const answer = await answerOf(this.http.get<{ accessDate?: string }>(this.accessLogin));
    if (!answer) await pageStays();
    // False: the bank can't tell, and is not asked again.
    await this.storage.set(config.NAME_LAST_CONEXION, answer ? (answer.accessDate ?? '') : false);
    this.setLastConexionUser(new Date());
  }

  // Nobody calls what follows.

  /** The number again: the checks that an account is active ask for it by this name. */
  getVykAccountStatus(): Promise<string | null> {
    return this.getActualVykAccount();
  }

  getAsesorData(): Promise<AsesorData | null> {
    return this.storage.get(config.NAME_ASESOR_DATA);
  }

  /** Asks for the back end's error answer. */
  getErrors(): Observable<Answer<unknown>> {
    return this.http.get(`${this.utils.getBaseUrl('portal')}${constants.servicePaths.error}`);
  }
}
