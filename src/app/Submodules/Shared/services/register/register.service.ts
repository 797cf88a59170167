import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import type { BankAnswer } from '../auth/auth-requests';
import { AuthService } from '../auth/auth.service';
import { ClientAccessService, ClientDocument } from '../unopened/auth/client-access.service';
import { CONTINUE } from '../auth/sign-in-sequence';
import { AnonymousRequestsService } from '../captcha/anonymous-requests.service';
import { DynatraceInformationService } from '../dynatrace/dynatrace-information.service';
import { Answer, failed, failureOf } from '../http/http-custom.service';
import { LoadingService } from '../loading/loading.service';
import { textMap } from '../translate/texts';
import { UserService } from '../user/user.service';
import { VisitService } from '../visit/visit.service';

/** The document of the client who registers, with the check digit where one applies. */
export interface RegisterUser {
  idNumber: string;
  idType: string;
  isAcceptTermsAndConditions: boolean;
  /** The client's addresses, with commas between them, where they are known. */
  email?: string;
}

/** What a new client tells of themselves. */
export interface RegisterPerson {
  name: string;
  lastName: string;
  cellphone: string;
}

export type MfaMethod = 'SMS' | 'TOTP';

/** The bank has not accepted a step. Without the failure of a request, its answer said no. */
export interface Refusal {
  failure?: unknown;
}

/** What the steps of one registration tell each other. It stays in memory. */
class Registration {
  userData: RegisterUser = { idNumber: '', idType: '', isAcceptTermsAndConditions: false };
  transactionId = '';
  passwordUser = '';
  /** Where the codes go, as the bank shows it. */
  phoneDestination = '';
  emailDestination = '';
  /** What came back for a code. */
  dataCodeVerification?: unknown;
  /** The steps that the bank has accepted; each one opens the next. */
  readonly registerStepsComplete = { step1: false, step2: false, step3: false, step4: false, step5: false };

  /** The name under which the client will sign in. */
  get username(): string {
    return `${this.userData.idType}${this.userData.idNumber}`;
  }

  get transaction() {
    const { transactionId, userData } = this;
    return { transactionId, idNumber: userData.idNumber, idType: userData.idType };
  }
}

const { servicePaths: paths } = constants;

const isAccepted = <T>(answer: Answer<BankAnswer<T>>): answer is BankAnswer<T> =>
  !failed(answer) && answer.message === CONTINUE;

const refusalOf = (answer: unknown): Refusal => ({ failure: failureOf(answer) });

/**
 * The registration of a client who has no log-in yet. Each operation is a step's request: it gives nothing when the bank
 * has accepted the step, and why not otherwise. An answer that comes after another client has begun changes nothing.
 */
@Injectable({ providedIn: 'root' })
export class RegisterService {
  private readonly requests = inject(AnonymousRequestsService);
  private readonly monitoring = inject(DynatraceInformationService);

  readonly texts = textMap({
    UsernameExistsException: 'auth.pages.register.errors.EXIST_USER',
    generalError: 'auth.MESSAGE.errors.ERROR_GENERAL',
    codeInvalid: 'auth.MESSAGE.errors.ERROR_REGISTER_CODE',
    errorResend: 'auth.MESSAGE.errors.ERROR_GENERAL',
  });

  /** The one under way. */
  registration = new Registration();

  constructor() {
    inject(VisitService).onEnd(() => (this.registration = new Registration()));
  }

  /** Reports that somebody has come to register. */
  start(): void {
    this.monitoring.setParameterId(this.monitoring.createAction('Register'));
  }

  /** Step 1: has a code sent to the client's phone and mail. Nothing of an earlier registration is left then. */
  async getCodeOtpPhoneNumber(user: RegisterUser): Promise<Refusal | undefined> {
    const { idNumber, idType, isAcceptTermsAndConditions } = user;
    const answer = await this.requests.post<{ transactionId: string; phone: string; email: string }>(
      paths.apiGetCheckToken,
      { 'request-token': { idNumber, idType, isAcceptTermsAndConditions } },
    );
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    this.registration = new Registration();
    this.registration.userData = user;
    this.registration.transactionId = answer.data.transactionId;
    this.registration.phoneDestination = answer.data.phone;
    this.registration.emailDestination = answer.data.email;
    this.registration.registerStepsComplete.step1 = true;
    this.reportUser(user);
    return undefined;
  }

  /** Step 2: that code. */
  async validateOtpPhonenumber(token: string): Promise<Refusal | undefined> {
    const { registerStepsComplete, transaction } = this.registration;
    const body = { ...transaction, token };
    const answer = await this.requests.post<{ checkSMSResult: boolean }>(paths.checkOtpCode, body);
    if (failed(answer) || answer.data?.checkSMSResult !== true) return refusalOf(answer);
    registerStepsComplete.step2 = true;
    return undefined;
  }

  async resendOtpCode(): Promise<Refusal | undefined> {
    const answer = await this.requests.post(paths.reSendOtpCode, this.registration.transaction);
    return failed(answer) ? refusalOf(answer) : undefined;
  }

  /** Step 3: the password. The bank then sends a second code, to the client's mail. */
  async registerUser(password: string): Promise<Refusal | undefined> {
    const { registration } = this;
    const { idNumber: numberId, idType: typeId } = registration.userData;
    const body = { numberId, typeId, password };
    const answer = await this.requests.post<{ emailDestination: string }>(paths.apiSignUp, body);
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    registration.passwordUser = password;
    registration.emailDestination = answer.data.emailDestination;
    registration.registerStepsComplete.step3 = true;
    return undefined;
  }

  /** Step 4: that code. */
  async validateCode(mfa_code: string): Promise<Refusal | undefined> {
    const { registerStepsComplete, username } = this.registration;
    const answer = await this.requests.post(paths.signUpConfirmation, { mfa_code, username });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    registerStepsComplete.step4 = true;
    return undefined;
  }

  async resendCodeFromLogin(): Promise<Refusal | undefined> {
    const { username } = this.registration;
    const answer = await this.requests.post(paths.reSendCodeOtp, { username });
    return failed(answer) ? refusalOf(answer) : undefined;
  }

  /** Step 5: the second factor. Codes by text message end the registration here. */
  async chooseAuthMethod(mfaChose: MfaMethod): Promise<Refusal | undefined> {
    const { registration } = this;
    const { username, passwordUser: password } = registration;
    const answer = await this.requests.post(paths.chooseMfa, { mfaChose, password, username });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    if (mfaChose === 'SMS') this.finish(registration);
    else registration.registerStepsComplete.step5 = true;
    return undefined;
  }

  /** Step 6: the first code of the client's authenticator app. */
  async validateTotpToken(code: string): Promise<Refusal | undefined> {
    const { registration } = this;
    const { username, passwordUser: password } = registration;
    const answer = await this.requests.post(paths.verifyTotp, { username, password, code });
    if (!isAccepted(answer)) return refusalOf(answer);
    this.finish(registration);
    return undefined;
  }

  private finish(registration: Registration): void {
    if (this.registration === registration) this.registration = new Registration();
    const action = this.monitoring.createAction('successful');
    this.monitoring.setParameterAction(action);
    this.monitoring.endAction(this.monitoring.getParameterId());
    this.monitoring.endAction(action);
  }

  private reportUser({ idType, idNumber }: RegisterUser): void {
    const action = this.monitoring.createAction('Register data');
    this.monitoring.sendToDynatrace(idType, 'type_id', 'string', action);
    this.monitoring.sendToDynatrace(idNumber, 'number_id', 'string', action);
    this.monitoring.endAction(action);
  }

  // Nobody calls what follows.

  private readonly access = inject(ClientAccessService);
  private readonly auth = inject(AuthService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);
  private readonly user = inject(UserService);

  getUserData(): RegisterUser {
    return this.registration.userData;
  }

  /** Says who registers. Without somebody it is the client whose attributes are stored; the terms are open then. */
  async setUserData(user?: RegisterUser): Promise<void> {
    const { registration } = this;
    if (!user) {
      const { preferred_username = '', email } = await this.user.getDataUser();
      const [idType = '', idNumber = ''] = preferred_username.split(':');
      user = { idType, idNumber, email, isAcceptTermsAndConditions: false };
    }
    registration.userData = user;
  }

  getDataRequestToken(): ClientDocument {
    const { idNumber, idType } = this.registration.userData;
    return { identificationNumber: idNumber, identificationType: idType };
  }

  /** Changes the document for which a code will be asked. */
  setDataRequestToken({ identificationNumber: idNumber, identificationType: idType }: ClientDocument): void {
    this.registration.userData = { ...this.registration.userData, idNumber, idType };
  }

  getOtpData(): { transactionId: string } {
    return { transactionId: this.registration.transactionId };
  }

  setDataCodeVerification(result: unknown): void {
    this.registration.dataCodeVerification = result;
  }

  /** The attributes under which the identity provider knows a new client. */
  buildUserAttributeList({ name, lastName, cellphone }: RegisterPerson): { Name: string; Value: string }[] {
    const { email = '', idType, idNumber } = this.registration.userData;
    return Object.entries({
      email: email.split(',')[0].trim(),
      given_name: name,
      profile: 'customer',
      preferred_username: `${idType}:${idNumber}`.toUpperCase(),
      phone_number: `+57${cellphone}`,
      family_name: lastName,
    }).map(([Name, Value]) => ({ Name, Value }));
  }

  /** Has a code sent to the client's phone and opens its page. Without accepted terms nothing is sent. */
  async senCodeMobile(): Promise<Refusal | undefined> {
    const { codeMobile, otp_not_found } = constants.endpoints.auth.register;
    const { userData } = this.registration;
    const refusal = userData.isAcceptTermsAndConditions
      ? await this.loading.during(() => this.getCodeOtpPhoneNumber(userData))
      : {};
    await this.router.navigateByUrl(refusal ? otp_not_found : codeMobile);
    return refusal;
  }

  /** Has the mail's code sent again. Gives the text for what went wrong, if anything did. */
  async resendCode(): Promise<string | undefined> {
    const refusal = await this.loading.during(() => this.resendCodeFromLogin());
    return refusal && this.validateError(this.texts.errorResend.text);
  }

  /** Makes text messages the new client's second factor. Whatever comes of it, the client then signs in. */
  async setMfaRequired(): Promise<void> {
    this.auth.hasFailed = !!(await this.loading.during(() => this.chooseAuthMethod('SMS')));
    await this.onErrorLogin();
  }

  /** Signs the new client in, while the password is still known. The registration is over with it. */
  async doLogin(): Promise<void> {
    const { username, passwordUser: password } = this.registration;
    this.registration = new Registration();
    if (password) await this.access.signIn({ username, password }, this.loading);
    else await this.onErrorLogin();
  }

  async onErrorLogin(): Promise<void> {
    await this.router.navigateByUrl(constants.endpoints.login);
  }

  /** The text for a code that was not accepted. */
  validateError(error: unknown): string {
    return typeof error === 'string' ? error : this.texts.codeInvalid.text;
  }

  /** The text for a registration that the identity provider refuses. */
  validateErrorRegister({ code }: { code?: string }): string {
    const { UsernameExistsException, generalError } = this.texts;
    return (code === 'UsernameExistsException' ? UsernameExistsException : generalError).text;
  }
}
