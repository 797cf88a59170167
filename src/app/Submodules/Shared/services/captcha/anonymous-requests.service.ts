import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { BankAnswer } from '../auth/auth-requests';
import { Answer, HttpCustomService } from '../http/http-custom.service';
import { UtilsService } from '../utils/utils.service';

/** Sends what clients ask for without being signed in. Each request carries a fresh captcha token. */
@Injectable({ providedIn: 'root' })
export class AnonymousRequestsService {
  private readonly http = inject(HttpCustomService);
  private readonly utils = inject(UtilsService);

  /** Without a token nothing is sent, and the request has failed. */
  async post<T>(path: string, body: object): Promise<Answer<BankAnswer<T>>> {
    try {
      const recaptcha = await this.utils.getTokenCaptcha();
      const url = `${this.utils.getBaseUrl('web')}${path}`;
      return await firstValueFrom(this.http.post<BankAnswer<T>>(url, { ...body, recaptcha }, null));
    } catch (error) {
      return firstValueFrom(this.http.handleError(error));
    }
  }
}
