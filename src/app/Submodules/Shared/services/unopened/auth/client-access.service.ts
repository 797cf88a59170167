import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { firstValueFrom, Observable, Subject } from 'rxjs';
import { AnonymousRequestsService } from '../../captcha/anonymous-requests.service';
import { DynatraceInformationService } from '../../dynatrace/dynatrace-information.service';
import { Answer, failed, failureOf, HttpCustomService, HttpRequestOptions } from '../../http/http-custom.service';
import { LoadingService } from '../../loading/loading.service';
import { StorageService } from '../../storage/storage.service';
import { CaptchaRecord, UtilsService } from '../../utils/utils.service';
import { VisitService } from '../../visit/visit.service';
import type { AnonymousBody, BankAnswer } from '../../auth/auth-requests';
import { AuthService } from '../../auth/auth.service';
import { isResetLocked } from '../../auth/reset-lock';
import type { SignInCredentials, SignInOutcome } from '../../auth/sign-in';
import { CONTINUE, SignInOptions, SignInSequence } from '../../auth/sign-in-sequence';

/** A client's document: the type's letter and the number. */
export interface ClientDocument {
  identificationType: string;
  identificationNumber: string;
}

const { endpoints, servicePaths: paths } = constants;

/**
 * The way in for clients who don't come by the log-in form. The way itself is the sign-in sequence's, with the bank's
 * word on session and terms; whatever needs the client once more leads to the log-in page. The first page does without.
 */
@Injectable({ providedIn: 'root' })
export class ClientAccessService {
  private readonly http = inject(HttpCustomService);
  private readonly anonymous = inject(AnonymousRequestsService);
  private readonly auth = inject(AuthService);
  private readonly sequence = inject(SignInSequence);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly web = inject(UtilsService).getBaseUrl('web');
  private statusUser = '';
  private existUser: { error: boolean; message: string | null } = { error: false, message: null };

  /** Fires when `getLastConectionUrl` has opened the position. */
  readonly onLoginEmmitter = new Subject<void>();

  constructor() {
    inject(VisitService).onEnd(() => {
      this.statusUser = '';
      this.setIsExistUSer(false, null);
    });
  }

  /** Signs a client in and opens the page that comes next. Gives false when that is the log-in page again. */
  signIn(credentials: SignInCredentials, loading: LoadingService, options?: SignInOptions): Promise<boolean> {
    return loading.during(async () => {
      const outcome = await this.sequence.start(credentials, options);
      // A token that came along says nothing of the device.
      if (options?.idToken) this.auth.isLoginDeviceFrequent = false;
      return this.goOn(outcome, loading);
    });
  }

  /** The first code of a client's authenticator app signs the client in. Gives the failure when the bank refuses it. */
  async validateTotpToken(credentials: SignInCredentials, code: string, loading: LoadingService) {
    const { username, password } = credentials;
    const body = { username, password, code };
    const answer = await loading.during(() => this.anonymous.post<{ idToken?: string }>(paths.verifyTotp, body));
    if (failed(answer) || answer.message !== CONTINUE) return { failure: failureOf(answer) };
    await this.loginFromTotpFirsLogin(credentials, answer, loading);
    return undefined;
  }

  /** Goes on with the token that came for the code. Where the bank gave none, the password leads further. */
  async loginFromTotpFirsLogin(
    credentials: SignInCredentials,
    { data }: BankAnswer<{ idToken?: string }>,
    loading: LoadingService,
  ): Promise<boolean> {
    return this.signIn(credentials, loading, { idToken: data?.idToken });
  }

  /** Has the attempt's code made anew; gives false when that failed. */
  resendMfaCode(loading: LoadingService): Promise<boolean> {
    return loading.during(() => this.sequence.resendCode());
  }

  /** Looks a client up and leads to the page that asks for the password. Gives false when the bank gives nobody. */
  async validateUserLogin(user: ClientDocument, loading: LoadingService): Promise<boolean> {
    this.statusUser = '';
    if (failed(await loading.during(() => firstValueFrom(this.validateUser(user))))) return false;
    if (this.monitoring.isMobileDevice()) {
      this.monitoring.enterAction(
        'Login Data',
        [user.identificationType, 'type_id', 'string'],
        [user.identificationNumber, 'number_id', 'string'],
      );
      this.monitoring.setLoginId(this.monitoring.createAction('Login session'));
    }
    return this.router.navigateByUrl(endpoints.auth.password);
  }

  /** Opens the position to a client whose log-in is complete; gives false to the others. */
  async onSucessValidate(): Promise<boolean> {
    return (await this.auth.isLoggedIn()) && this.router.navigateByUrl(endpoints.consolidated_position);
  }

  async getLastConectionUrl(loading: LoadingService): Promise<void> {
    const isOpen = await this.onSucessValidate();
    await loading.dismiss();
    if (isOpen) this.onLoginEmmitter.next();
  }

  /**
   * Looks a client up and has the recovery page ask for the mail at once. Gives false when nothing was asked for: the
   * bank knows of nobody, or the client has to wait for another mail.
   */
  async recoverPassword(user: ClientDocument, loading: LoadingService): Promise<boolean> {
    if (await isResetLocked(this.storage)) return false;
    if (failed(await loading.during(() => firstValueFrom(this.validateUser(user))))) return false;
    // What the browser keeps of its history must not name the client.
    return this.router.navigateByUrl(endpoints.auth.change_password, { info: user });
  }

  validateUser(detailed: ClientDocument, options?: HttpRequestOptions): Observable<Answer<BankAnswer>> {
    return this.http.post(`${environment.API_URL}${paths.apiRecoverpassword}`, detailed, undefined, options);
  }

  recoverPasswordLocked(detailed: ClientDocument, options?: HttpRequestOptions): Observable<Answer<BankAnswer>> {
    const path = `${paths.apiRecoverpassword}${buildQueryStringByObject(detailed)}`;
    return this.http.get(`${environment.API_URL}${path}`, null, options);
  }

  validateTokenCaptcha(request: CaptchaRecord, options?: HttpRequestOptions): Observable<Answer<BankAnswer>> {
    return this.http.post(`${environment.API_URL}${paths.apiRecaptchaValidate}`, request, undefined, options);
  }

  /** Tells the bank of the client's answer to new terms. It opens nothing: that is for the sequence's `accept`. */
  saveUserNewTerms(data: AnonymousBody, options?: HttpRequestOptions): Observable<Answer<BankAnswer>> {
    return this.http.post(`${this.web}${paths.saveUserTerms}`, data, undefined, options);
  }

  /** The document of the client who is signing in. */
  getLoginDetails(): ClientDocument | undefined {
    const username = this.getUserLogin();
    return username ? { identificationType: username[0], identificationNumber: username.slice(1) } : undefined;
  }

  /** The name under which the client is signing in. */
  getUserLogin(): string | undefined {
    return this.auth.getUserDataSession()?.username;
  }

  setTotpData({ isTotp, comeFromConfirmTotp }: { isTotp: boolean; comeFromConfirmTotp: boolean }): void {
    const session = this.auth.getUserDataSession();
    if (session) Object.assign(session, { isTotp, comeFromConfirmTotp });
  }

  getStatusUser(): string {
    return this.statusUser;
  }

  setStatusUser(status: string): void {
    this.statusUser = status;
  }

  getisExistUser(): { error: boolean; message: string | null } {
    return this.existUser;
  }

  setIsExistUSer(error: boolean, message: string | null): void {
    this.existUser = { error, message };
  }

  private async goOn(outcome: SignInOutcome, loading: LoadingService): Promise<boolean> {
    if (outcome.kind === 'signed-in' && (await this.auth.otherLogin(outcome, loading))) return true;
    if (outcome.kind === 'second-factor') return this.auth.openStep(endpoints.auth.login.two_factor);
    // New terms come up again behind the form, where they can be read and accepted. Until then nothing stands open.
    this.auth.endAttempt();
    this.auth.hasFailed = outcome.kind !== 'terms';
    await this.router.navigateByUrl(endpoints.auth.login.home);
    return false;
  }
}
