import { inject, Injectable, Injector } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { CaptchaService } from '../captcha/captcha.service';

/** Goes with each request that is made before a session exists. */
export interface CaptchaRecord {
  response: string;
  secret: string;
}

const LOGIN_ERRORS: Record<string, string> = {
  QOR00018: 'auth.MESSAGE.errors.USER_NOTFOUND',
  QOR00054: 'auth.MESSAGE.errors.ACTIVE_SESION',
  QOR00019: 'auth.MESSAGE.errors.ERROR_MESSAGE',
};

/** Small operations on the outside world that the whole app shares. Plain rules stand in `Shared/utils`. */
@Injectable({ providedIn: 'root' })
export class UtilsService {
  private readonly captcha = inject(CaptchaService);

  /** The refusals that the sign-in forms explain beside their fields. */
  readonly messageCodeError = Object.keys(LOGIN_ERRORS);

  /** The back end's address for calls without a session ("web") or with one. */
  getBaseUrl(prefix: 'web' | 'portal'): string {
    return `${environment.API_URL}/${prefix}`;
  }

  /** A fresh captcha record; fails when the captcha service gives no token. */
  async getTokenCaptcha(): Promise<CaptchaRecord> {
    return { response: await this.captcha.token(), secret: environment.CAPTCHA };
  }

  /** The key of the text that explains a refused sign-in. */
  authMessageError(code: string | undefined): string {
    return LOGIN_ERRORS[code ?? ''] ?? 'auth.MESSAGE.errors.ERROR_GENERAL';
  }

  /** The name under which a successful log-in is reported. */
  getActionTextLogin(type: 'Login' | 'Biometria', isFrequentDevice: boolean): string {
    const way = type === 'Login' ? 'successful login' : 'successful biometria';
    return isFrequentDevice ? `${way} device frequent` : way;
  }

  /** The client's kind among the attributes that the bank gives. */
  filterGetUserData(attributes: { name: string; value: string }[]): string | undefined {
    return attributes.find(({ name }) => name === 'profile')?.value;
  }

  /** Opens a mail to the bank's contact address. */
  mailTo(): void {
    window.open(`mailto:${constants.mails.CONTACT}`, '_blank', 'noopener');
  }

  // Nobody calls what follows.

  static getInstance(injector: Injector): UtilsService {
    return injector.get(UtilsService);
  }
}
