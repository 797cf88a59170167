import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { VisitService } from '../visit/visit.service';

interface CaptchaApi {
  ready(action: () => void): void;
  execute(siteKey: string, options: object): PromiseLike<string>;
}

/** What a page started; the page ends it when it goes. */
export interface CaptchaClient {
  stop(): void;
}

/** Longest wait for a token, in ms. */
const PATIENCE = 20_000;

/** Gives the tokens that the bank wants with each request made before a session exists. */
@Injectable({ providedIn: 'root' })
export class CaptchaService {
  private readonly visits = inject(VisitService);
  private api?: Promise<CaptchaApi>;
  private clients = 0;

  /** Makes the service ready, and shows its mark while at least one page uses it. */
  start(): CaptchaClient {
    this.show(1);
    this.load().catch(() => undefined);
    let stop = () => this.show(-1);
    return {
      stop: () => {
        stop();
        stop = () => undefined;
      },
    };
  }

  /** A token for one request. */
  async token(): Promise<string> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(() => {
        // Its loader may have come without the rest: only a fresh one brings that.
        this.api = undefined;
        reject(new Error('The captcha service did not answer.'));
      }, PATIENCE);
    });
    const token = this.load().then((api) => api.execute(environment.CAPTCHA_KEY, {}));
    return this.visits.current.hold(Promise.race([token, tooLate]).finally(() => clearTimeout(timer)));
  }

  private load(): Promise<CaptchaApi> {
    this.api ??= this.loadScript().catch((error: unknown) => {
      this.api = undefined;
      throw error;
    });
    return this.api;
  }

  private loadScript(): Promise<CaptchaApi> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.src = `${environment.CAPTCHA_SCRIPT}?render=${encodeURIComponent(environment.CAPTCHA_KEY)}`;
      script.async = true;
      script.onload = () => {
        const api = (globalThis as { grecaptcha?: CaptchaApi }).grecaptcha;
        if (api) api.ready(() => resolve(api));
        else reject(new Error('The captcha script brought nothing.'));
      };
      script.onerror = () => {
        script.remove();
        reject(new Error('The captcha script could not be loaded.'));
      };
      document.head.append(script);
    });
  }

  private show(change: 1 | -1): void {
    this.clients += change;
    document.body.classList.toggle('captcha-in-use', this.clients > 0);
  }
}
