import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { firstValueFrom } from 'rxjs';
import type { BankAnswer } from '../auth/auth-requests';
import { DynatraceInformationService } from '../dynatrace/dynatrace-information.service';
import { Answer, failed, failureOf, HttpCustomService } from '../http/http-custom.service';
import { UtilsService } from '../utils/utils.service';
import { VisitService } from '../visit/visit.service';

/** The document of the client who registers, with the check digit where one applies. */
export interface RegisterUser {
  idNumber: string;
  idType: string;
  isAcceptTermsAndConditions: boolean;
}

export type MfaMethod = 'SMS' | 'TOTP';

/** The bank has not accepted a step. Without the failure of a request, its answer said no. */
export interface Refusal {
  failure?: unknown;
}

const { servicePaths: paths } = constants;

/** The bank's code for "go on". */
const CONTINUE = 'QOR00038';

const NOTHING_DONE = { step1: false, step2: false, step3: false, step4: false, step5: false };

const isAccepted = <T>(answer: Answer<BankAnswer<T>>): answer is BankAnswer<T> =>
  !failed(answer) && answer.message === CONTINUE;

const refusalOf = (answer: unknown): Refusal => ({ failure: failureOf(answer) });

/**
 * The registration of a client who has no log-in yet. Each operation is a step's request; it gives nothing when the bank
 * has accepted the step, and why not otherwise. What the steps tell each other stays in memory, until the registration
 * or the visit ends.
 */
@Injectable({ providedIn: 'root' })
export class RegisterService {
  private readonly http = inject(HttpCustomService);
  private readonly utils = inject(UtilsService);
  private readonly monitoring = inject(DynatraceInformationService);
  private userData?: RegisterUser;
  private otpData?: { transactionId: string };
  private passwordUser = '';

  /** Where the codes go, as the bank shows it. */
  phoneDestination = '';
  emailDestination = '';
  /** The steps that the bank has accepted; each one opens the next. */
  registerStepsComplete = { ...NOTHING_DONE };

  constructor() {
    inject(VisitService).onEnd(() => this.clear());
  }

  /** Reports that a client has come to register. */
  start(): void {
    this.monitoring.setParameterId(this.monitoring.createAction('Register'));
  }

  /** Step 1: has a code sent to the client's phone and mail. Whatever stands from an earlier registration goes. */
  async getCodeOtpPhoneNumber(user: RegisterUser): Promise<Refusal | undefined> {
    const answer = await this.post<{ transactionId: string; phone: string; email: string }>(paths.apiGetCheckToken, {
      'request-token': user,
    });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    const { transactionId, phone, email } = answer.data;
    this.clear();
    this.userData = user;
    this.otpData = { transactionId };
    this.phoneDestination = phone;
    this.emailDestination = email;
    this.registerStepsComplete.step1 = true;
    const action = this.monitoring.createAction('Register data');
    this.monitoring.sendToDynatrace(user.idType, 'type_id', 'string', action);
    this.monitoring.sendToDynatrace(user.idNumber, 'number_id', 'string', action);
    this.monitoring.endAction(action);
    return undefined;
  }

  /** Step 2: the code. */
  async validateOtpPhonenumber(token: string): Promise<Refusal | undefined> {
    const answer = await this.post<{ checkSMSResult: boolean }>(paths.checkOtpCode, { ...this.transaction, token });
    if (failed(answer) || answer.data?.checkSMSResult !== true) return refusalOf(answer);
    this.registerStepsComplete.step2 = true;
    return undefined;
  }

  async resendOtpCode(): Promise<Refusal | undefined> {
    const answer = await this.post(paths.reSendOtpCode, this.transaction);
    return failed(answer) ? refusalOf(answer) : undefined;
  }

  /** Step 3: the password. The bank then sends a second code, to the client's mail. */
  async registerUser(password: string): Promise<Refusal | undefined> {
    const { idNumber: numberId, idType: typeId } = this.userData!;
    const answer = await this.post<{ emailDestination: string }>(paths.apiSignUp, { numberId, typeId, password });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    this.passwordUser = password;
    this.emailDestination = answer.data.emailDestination;
    this.registerStepsComplete.step3 = true;
    return undefined;
  }

  /** Step 4: the code of the mail. */
  async validateCode(mfa_code: string): Promise<Refusal | undefined> {
    const answer = await this.post(paths.signUpConfirmation, { mfa_code, username: this.username });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    this.registerStepsComplete.step4 = true;
    return undefined;
  }

  async resendCodeFromLogin(): Promise<Refusal | undefined> {
    const answer = await this.post(paths.reSendCodeOtp, { username: this.username });
    return failed(answer) ? refusalOf(answer) : undefined;
  }

  /** Step 5: the second factor. Codes by text message end the registration here. */
  async chooseAuthMethod(mfaChose: MfaMethod): Promise<Refusal | undefined> {
    const { username, passwordUser: password } = this;
    const answer = await this.post(paths.chooseMfa, { mfaChose, password, username });
    if (!isAccepted(answer) || !answer.data) return refusalOf(answer);
    if (mfaChose === 'SMS') this.finish();
    else this.registerStepsComplete.step5 = true;
    return undefined;
  }

  /** Step 6: the first code of the client's authenticator app. */
  async validateTotpToken(code: string): Promise<Refusal | undefined> {
    const { username, passwordUser: password } = this;
    const answer = await this.post(paths.verifyTotp, { username, password, code });
    if (!isAccepted(answer)) return refusalOf(answer);
    this.finish();
    return undefined;
  }

  /** The name under which the client will sign in. */
  private get username(): string {
    return `${this.userData!.idType}${this.userData!.idNumber}`;
  }

  private get transaction() {
    const { idNumber, idType } = this.userData!;
    return { transactionId: this.otpData!.transactionId, idNumber, idType };
  }

  /** Without a captcha's token nothing is sent, and the step has failed. */
  private async post<T = object>(path: string, body: object): Promise<Answer<BankAnswer<T>>> {
    try {
      const recaptcha = await this.utils.getTokenCaptcha();
      const url = `${this.utils.getBaseUrl('web')}${path}`;
      return await firstValueFrom(this.http.post<BankAnswer<T>>(url, { ...body, recaptcha }, null));
    } catch (error) {
      return firstValueFrom(this.http.handleError(error));
    }
  }

  private finish(): void {
    const action = this.monitoring.createAction('successful');
    this.monitoring.setParameterAction(action);
    this.monitoring.endAction(this.monitoring.getParameterId());
    this.monitoring.endAction(action);
    this.clear();
  }

  private clear(): void {
    this.userData = undefined;
    this.otpData = undefined;
    this.passwordUser = '';
    this.phoneDestination = '';
    this.emailDestination = '';
    this.registerStepsComplete = { ...NOTHING_DONE };
  }
}
