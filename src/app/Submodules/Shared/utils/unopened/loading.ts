import { Directive, inject } from '@angular/core';
import type { LoadingOptions } from '@ionic/angular';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ViewPort } from '../models/view-port';

/** The loading overlay that one object presented, and how it is taken away again. */
export class Loading {
  protected readonly loadingService = inject(LoadingService);
  private loading?: Promise<HTMLIonLoadingElement | undefined>;

  presentLoading(options?: LoadingOptions): Promise<HTMLIonLoadingElement | undefined> {
    this.loading = this.loadingService.presentLoading(options);
    return this.loading;
  }

  /** The overlay may still be in preparation: then it goes as soon as it comes. */
  async dismissLoading(clearAll = false): Promise<void> {
    if (clearAll) await this.loadingService.clearLoadings();
    await (await this.loading)?.dismiss();
  }
}

/** `Loading` for screens that also follow the window's width. */
@Directive()
export abstract class LoadingViewport extends ViewPort {
  private readonly overlay = new Loading();

  presentLoading(options?: LoadingOptions): Promise<HTMLIonLoadingElement | undefined> {
    return this.overlay.presentLoading(options);
  }

  dismissLoading(clearAll = false): Promise<void> {
    return this.overlay.dismissLoading(clearAll);
  }
}
