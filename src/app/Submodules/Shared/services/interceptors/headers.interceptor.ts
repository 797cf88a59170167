import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { constants } from '@shared/utils/config/constants';
import { from, NEVER, Observable, switchMap } from 'rxjs';
import { DeviceIdService } from '../device-id/device-id.service';
import { ORDER } from '../http/http-custom.service';
import { OfdbService } from '../ofdb/ofdb.service';
import { StorageService } from '../storage/storage.service';
import { randomUUID, UuidService } from '../uuid/uuid.service';
import { VISIT } from '../visit/visit.service';

/** Adds the session's identifiers and token to each request. One that its client has left meanwhile stays here. */
@Injectable()
export class HeadersInterceptor implements HttpInterceptor {
  private readonly storage = inject(StorageService);
  private readonly uuid = inject(UuidService);
  private readonly ofdb = inject(OfdbService);
  private readonly device = inject(DeviceIdService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const visit = request.context.get(VISIT);
    if (visit.isOver) return NEVER;
    // Read at once: a clean-up that follows this request must not take its token away.
    const token = request.headers.has('Authorization') ? Promise.resolve(null) : this.token(request.url);
    return from(this.values(token)).pipe(
      switchMap((values) =>
        visit.isOver ? NEVER : next.handle(request.clone({ headers: this.complete(request, values) })),
      ),
    );
  }

  private async values(token: Promise<string | null>): Promise<Record<string, string | null>> {
    const [sessionId, syncid, deviceId, authorization] = await Promise.all([
      this.uuid.getUUID(),
      this.ofdb.getOfdbSyncId(),
      this.device.getDeviceID(),
      token,
    ]);
    return { sessionId, syncid, deviceId, Authorization: authorization };
  }

  /** The session token goes to the bank's own addresses only. */
  private token(url: string): Promise<string | null> {
    const own = url.startsWith(`${environment.API_URL}/`);
    return own ? this.storage.get<string>(constants.config.NAME_ACCESS_TOKEN) : Promise.resolve(null);
  }

  private complete(request: HttpRequest<unknown>, values: Record<string, string | null>) {
    let headers = request.headers;
    for (const [name, value] of Object.entries(values)) if (value) headers = headers.set(name, value);
    // Browsers repeat an order by themselves when a connection breaks: then it has the same number as the first.
    const { ORDER_HEADER } = environment;
    if (ORDER_HEADER && request.context.get(ORDER) && request.body) headers = headers.set(ORDER_HEADER, randomUUID());
    return headers.has('Content-Type') ? headers : headers.set('Content-Type', 'application/json');
  }
}
