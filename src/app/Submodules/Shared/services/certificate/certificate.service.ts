import { inject, Injectable } from '@angular/core';
import { environment } from '@env/environment';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { LoadingService } from '../loading/loading.service';
import { DevicePlatform, PinnedHttp } from '../platform/platform';
import { VisitService } from '../visit/visit.service';

/** Longest wait for the probe, in ms. */
const PATIENCE = 20_000;

/** Whether the connection shows the bank's own certificate: a phone probes it once in a run. */
@Injectable({ providedIn: 'root' })
export class CertificateService {
  private readonly pinned = inject(PinnedHttp);
  private readonly loading = inject(LoadingService);
  private readonly errors = inject(HandleErrorsService);
  private readonly visits = inject(VisitService);
  private isProven = !inject(DevicePlatform).isPhone;
  private hasConnection = false;
  /** The probe that is under way or has failed. */
  private doubt?: Promise<boolean>;

  /** Whether passwords and codes have to wait for `isTrusted`. */
  get isInDoubt(): boolean {
    return this.doubt !== undefined;
  }

  /** Gives whether a password or a code may leave. Whoever asks first starts the probe. */
  async isTrusted(): Promise<boolean> {
    if (this.isProven) return true;
    this.doubt ??= this.loading.during(() => this.probe());
    return this.visits.current.hold(this.doubt);
  }

  /** The bank has answered: a failing probe now speaks of the certificate, and no longer of a phone without network. */
  onAnswer(): void {
    this.hasConnection = true;
    void this.isTrusted();
  }

  private async probe(): Promise<boolean> {
    try {
      await Promise.race([
        this.pinned.probe(`${environment.API_URL}/web/api-cms/content?value=terminosycondiciones`),
        // Who holds the answer back gets no further than who shows a wrong certificate.
        new Promise((_, reject) => setTimeout(() => reject(new Error('No answer.')), PATIENCE)),
      ]);
      this.isProven = true;
    } catch (error) {
      console.error('The certificate probe failed.', error);
      if (this.hasConnection) this.errors.setIsErrorTSL(true);
    }
    if (this.isProven || !this.hasConnection) this.doubt = undefined;
    return this.isProven;
  }
}
