/*
 * Shows the balance and share of a pension product on a card, with a button that leads to its
 * account. The product travels through the store and not in the address: the button's action
 * writes it under the key that the account page reads, then navigates. That action is an arrow
 * function in a field, so it keeps its this when the template hands it to the button.
 */
import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import type { FpvProduct } from '@shared/services/position/position.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';

const { config, endpoints } = constants;

/** A pension product with what it is worth, and the way to its account. */
@Component({
  selector: 'app-alternative',
  standalone: false,
  template: `
    <section class="card column">
      <h2>{{ alternative().text || alternative().product }}</h2>
      <dl class="facts">
        <div>
          <dt>{{ 'fpv.config.labels.TOTAL_AMOUNT' | translate }}</dt>
          <dd class="strong">{{ alternative().balance | money }}</dd>
        </div>
        <div>
          <dt>{{ 'fpv.config.labels.PERCENT_FPV' | translate }}</dt>
          <dd>{{ alternative().percentage | figure: 'percent' : ' %' }}</dd>
        </div>
      </dl>
      <app-button-generic fill="clear" [action]="showMovements">
        {{ 'fpv.config.labels.SEE_DETAIL' | translate }}
      </app-button-generic>
    </section>
  `,
})
export class AlternativeComponent {
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  readonly alternative = input.required<FpvProduct>();

  /** The page reads what is stored: it must be there before the page is. */
  readonly showMovements = async (): Promise<void> => {
    // The key is the same for all products, so the one opened last takes the place of the one
    // before.
    await this.storage.set(config.NAME_DETAILED_POSITION_ALTERNATIVES, this.alternative());
    await this.router.navigateByUrl(endpoints.consolidated_movements_voluntary_alternative);
  };
}
