import { ChangeDetectionStrategy, Component, DestroyRef, inject, Injector, signal, Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { DeviceIdService } from '@shared/services/device-id/device-id.service';
import { OfdbService } from '@shared/services/ofdb/ofdb.service';
import { SessionService } from '@shared/services/session/session.service';
import { UuidService } from '@shared/services/uuid/uuid.service';
import { filter } from 'rxjs';
import { isFullScreen } from './tab-bar';

/** The frame of the app: the page and, below it, the tab bar. */
@Component({
  selector: 'app-root',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './app.component.html',
  styleUrl: './app.component.scss',
})
export class AppComponent {
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly uuid = inject(UuidService);

  /** True hides the tab bar. */
  readonly showHidden = signal(true);
  /** The tab bar, loaded when it is first to be seen. */
  protected readonly tabs = signal<Type<unknown> | null>(null);

  constructor() {
    void this.setUniqueSessionId();
    void inject(DeviceIdService).getDeviceID();
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(({ urlAfterRedirects }) => this.starApp(urlAfterRedirects));
    inject(DestroyRef).onDestroy(() => this.session.idleSusbription?.unsubscribe());
  }

  starApp(url: string): void {
    // The start page has done its part.
    document.getElementById('start')?.remove();
    this.showHidden.set(isFullScreen(url));
    if (this.showHidden()) return;
    this.session.onInitApp();
    void import('@commons/components/tabs/tabs.component').then((found) => this.tabs.set(found.TabsComponent));
  }

  /** Every run has a session identifier of its own, and with it a new fraud-detection heartbeat. */
  private async setUniqueSessionId(): Promise<void> {
    const heartbeat = OfdbService.getInstance(this.injector);
    await Promise.all([heartbeat.removeSyncId(), this.uuid.generateNewUUID()]);
    heartbeat.initOfdb();
  }
}
