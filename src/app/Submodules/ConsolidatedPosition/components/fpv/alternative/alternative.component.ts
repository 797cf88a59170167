import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import type { FpvProduct } from '@shared/services/position/position.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';

const { config, endpoints } = constants;

/** A pension product with what it is worth. A tap opens its account. */
@Component({
  selector: 'app-alternative',
  standalone: false,
  template: `
    <button type="button" class="money-row" (click)="showMovements()">
      <span class="money-row__name">{{ alternative().text || alternative().product }}</span>
      <span class="money-row__more">{{ 'fpv.config.labels.SEE_DETAIL' | translate }}</span>
      <span class="money-row__amount">
        <span>{{ alternative().balance | money }}</span>&ngsp;<small
          >| {{ alternative().percentage | figure: formats.percent }} %</small
        >
      </span>
      <img src="/assets/img/qor-icon-arrow-summary.svg" alt="" />
    </button>
  `,
})
export class AlternativeComponent {
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  readonly alternative = input.required<FpvProduct>();
  protected readonly formats = config.formats;

  /** The page reads what is stored: it must be there before the page is. */
  async showMovements(): Promise<void> {
    await this.storage.set(config.NAME_DETAILED_POSITION_ALTERNATIVES, this.alternative());
    await this.router.navigateByUrl(endpoints.consolidated_movements_voluntary_alternative);
  }
}
