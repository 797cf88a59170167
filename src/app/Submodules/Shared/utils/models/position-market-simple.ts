import { DestroyRef, Directive, inject, OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { LoadingService } from '@shared/services/loading/loading.service';
import { PositionService } from '@shared/services/position/position.service';
import { textMap } from '@shared/services/translate/texts';
import type { ProductGroup } from '@shared/services/position/records';
import { UserService } from '@shared/services/user/user.service';
import { constants } from '@shared/utils/config/constants';
import { DetailedPositionQuery } from './position-query';

/** Base of the pages that show a position: the day of the data, the state of a failed request and the way to repeat it. */
@Directive()
export abstract class PositionMarketSimple {
  protected readonly loadingService = inject(LoadingService);
  protected readonly positionService = inject(PositionService);
  protected readonly user = inject(UserService);

  /** The day of the data. */
  readonly dataDate = signal<Date | undefined>(undefined);
  readonly showMessageError = signal(false);
  readonly texts = textMap({
    message_error: 'Consolidated.errors.NOT_CONSOLIDATED_POSITION',
    label_button_error: 'Consolidated.errors.LABEL_BUTTON',
  });

  /** The page's own request. */
  abstract getDataMarket(): Promise<void>;

  /** Repeats the request. */
  readonly onClickErrorButton = (): Promise<void> => {
    this.showMessageError.set(false);
    return this.getDataMarket();
  };
}

/** Base of the pages behind a product group of the position. A page gives the group's name and its request. */
@Directive()
export abstract class PositionMarket<T> extends PositionMarketSimple implements OnInit {
  private readonly router = inject(Router);
  private readonly view = inject(DestroyRef);

  /** The group as the position told it; without one the page shows no figures in its header. */
  readonly dataBasicMarket = signal<ProductGroup | undefined>(undefined);
  /** The bank's answer; none before it has arrived and after a failure. */
  readonly dataMarket = signal<T | undefined>(undefined);

  protected abstract readonly marketName: string;
  /** How far the page is scrolled when its compact bar appears, in pixels. */
  readonly compactFrom: number = 228;
  /** Asks the bank. Gives nothing when the request failed or its answer lacks what the page shows. */
  protected abstract ask(query: DetailedPositionQuery): Promise<T | undefined>;

  ngOnInit(): void {
    void this.getDataMarket();
  }

  getDataMarket(): Promise<void> {
    return this.loadingService.during(() => this.load());
  }

  private async load(): Promise<void> {
    const account = await this.user.getActualVykAccount();
    if (this.view.destroyed) return;
    if (!account) {
      await this.router.navigateByUrl(constants.endpoints.consolidated_position_summary);
      return;
    }
    const date = await this.positionService.getDataDate();
    this.dataDate.set(date);
    this.dataBasicMarket.set(await this.positionService.getDataBasicMarket(this.marketName).catch(() => undefined));
    const answer = await this.ask(new DetailedPositionQuery(date, account));
    // The client has changed the account meanwhile: this answer is nobody's.
    if (account !== (await this.user.getActualVykAccount())) return this.load();
    this.dataMarket.set(answer);
    this.showMessageError.set(!answer);
  }
}
