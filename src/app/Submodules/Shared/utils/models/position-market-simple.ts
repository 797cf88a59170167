import { Directive, inject, signal } from '@angular/core';
import { LoadingService } from '@shared/services/loading/loading.service';
import { PositionService } from '@shared/services/position/position.service';
import { textMap } from '@shared/services/translate/texts';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';

/** Base of the pages that show a position: the day of the data, the state of a failed request and the way to repeat it. */
@Directive()
export abstract class PositionMarketSimple {
  protected readonly loadingService = inject(LoadingService);
  protected readonly positionService = inject(PositionService);
  private readonly translate = inject(TranslateCustomService);

  /** The overlay that the page has presented; another page's stays where it is. */
  protected loading?: HTMLIonLoadingElement;
  readonly dataDate = signal<Date | undefined>(undefined);
  readonly showMessageError = signal(false);
  readonly texts = textMap({
    message_error: 'Consolidated.errors.NOT_CONSOLIDATED_POSITION',
    label_button_error: 'Consolidated.errors.LABEL_BUTTON',
  });

  /** The page's own request. */
  abstract getDataMarket(): unknown;

  async initComponent(): Promise<void> {
    this.dataDate.set(await this.positionService.getDataDate());
    await this.translate.getTexts(this.texts);
  }

  /** The page's request has failed. */
  readonly onErrorGetDataMarket = (): void => {
    this.showMessageError.set(true);
    void this.loading?.dismiss();
  };

  /** Repeats the request. */
  readonly onClickErrorButton = async (): Promise<void> => {
    this.loading = await this.loadingService.presentLoading();
    this.showMessageError.set(false);
    await this.getDataMarket();
  };
}
