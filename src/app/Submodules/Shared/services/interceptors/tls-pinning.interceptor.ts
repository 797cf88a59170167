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
import { from, Observable, switchMap, tap, throwError } from 'rxjs';
import { CertificateService } from '../certificate/certificate.service';

/** Has the bank's certificate probed at the first good answer on a sign-in page. Meanwhile what a client gives waits. */
@Injectable()
export class TlsPinningInterceptor implements HttpInterceptor {
  private readonly injector = inject(Injector);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const certificate = this.injector.get(CertificateService);
    // Passwords and codes travel in a body.
    const hasToWait = request.body && certificate.isInDoubt;
    const untrusted = throwError(() => new Error('The connection is not trusted.'));
    const answer = hasToWait
      ? from(certificate.isTrusted()).pipe(switchMap((isTrusted) => (isTrusted ? next.handle(request) : untrusted)))
      : next.handle(request);
    return answer.pipe(
      tap({
        next: (event) => {
          const isSigningIn = this.injector.get(Router).url.includes('/auth/');
          if (event instanceof HttpResponse && isSigningIn) void certificate.isTrusted();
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
}
