import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandler,
  HttpInterceptor,
  HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { inject, Injectable, Injector } from '@angular/core';
import { Router } from '@angular/router';
import { environment } from '@env/environment';
import { Observable, tap } from 'rxjs';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { LoadingService } from '../loading/loading.service';
import { DevicePlatform, PinnedHttp } from '../platform/platform';

/** Longest wait for the probe, in ms. */
const PATIENCE = 20_000;

/** Probes the back end's certificate once for each run, at the first good answer on a sign-in page of a phone. */
@Injectable()
export class TlsPinningInterceptor implements HttpInterceptor {
  private readonly injector = inject(Injector);
  private readonly pinned = inject(PinnedHttp);
  private isCheked = !inject(DevicePlatform).isPhone;

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request).pipe(
      tap({
        next: (event) => {
          const due = !this.isCheked && event instanceof HttpResponse;
          if (due && this.injector.get(Router).url.includes('/auth/')) void this.probe();
        },
        error: (failure: unknown) => {
          // The failure itself may carry what the client typed.
          const status = failure instanceof HttpErrorResponse ? failure.status : 'sin respuesta';
          console.error(
            'Error HTTP detectado en el interceptor:',
            status,
            new URL(request.url, location.href).pathname,
          );
        },
      }),
    );
  }

  private async probe(): Promise<void> {
    this.isCheked = true;
    const loading = this.injector.get(LoadingService);
    const errors = this.injector.get(HandleErrorsService);
    void loading.presentLoading();
    try {
      await Promise.race([
        this.pinned.probe(`${environment.API_URL}/web/api-cms/content?value=terminosycondiciones`),
        // Who holds the answer back gets no further than who shows a wrong certificate.
        new Promise((_, reject) => setTimeout(() => reject(new Error('No answer.')), PATIENCE)),
      ]);
      errors.setIsErrorTSL(false);
    } catch (error) {
      console.error('The certificate probe failed.', error);
      errors.setIsErrorTSL(true);
    } finally {
      await loading.dismiss();
    }
  }
}
