/*
 * Draws two kinds of legend row on the same app-legend-row: one for a fund or product group, one
 * for a pension portfolio. Both compare their entry with the selected one by identity, so a row
 * stands out only if the parent passes the very same object, not a copy with equal fields. On
 * small screens the first hides its share by CSS, while the second drops its balance by isDesktop.
 */
import { Component, computed, input, OnInit } from '@angular/core';
import type { FpvAccountAlternative } from '@shared/services/fpv/fpv.service';
import { constants } from '@shared/utils/config/constants';
import { ViewPort } from '@shared/utils/models/view-port';
import { convertCaseWhithConnector, titleCase } from '@shared/utils/texts';

const { markets } = constants.config;

/** A fund, or a product group without figures of its own. */
export interface LegendEntry {
  fund?: string;
  producto?: string;
  percentage?: number;
  totalAmount?: number;
}

/** The legend row of a fund or of a product group. */
@Component({
  selector: 'app-legend-item',
  standalone: false,
  template: `
    <app-legend-row
      [color]="color()"
      [amount]="market().totalAmount | money"
      [isStrong]="market() === selectMarket()"
      [note]="isPension() ? ('fpv.config.help.ADMINISTRATOR' | translate) : undefined"
    >
      @if (market().percentage | figure: 'percent' : '%'; as share) {
        <span class="share">{{ share }} | </span>
      }
      {{ name() }}
    </app-legend-row>
  `,
  styles: `
    @media (max-width: 575px) {
      .share {
        display: none;
      }
    }
  `,
})
export class LegendItemComponent {
  readonly market = input.required<LegendEntry>();
  readonly color = input<string>();
  readonly selectMarket = input<LegendEntry>();
  /**
   * An entry without producto, such as a plain fund, gives false and gets no note.
   */
  protected readonly isPension = computed(() => this.market().producto === markets.names.FPV);
  /**
   * The fund's name wins and is put in capitals, so 'Renta' becomes 'RENTA'. Only when fund is
   * null or undefined does producto stand in; an entry with neither passes an empty string on.
   */
  protected readonly name = computed(() => {
    const { fund, producto } = this.market();
    return fund?.toUpperCase() ?? convertCaseWhithConnector(producto ?? '');
  });
}

/** The legend row of a pension portfolio, on wide screens with its balance. */
@Component({
  selector: 'app-fpv-chart-legend',
  standalone: false,
  template: `
    <app-legend-row
      [color]="color()"
      [amount]="isDesktop ? (account().balance | money) : ''"
      [isStrong]="account() === selectedMarket()"
    >
      {{ titleCase(account().name) }}
      @if (account().percentage | figure: 'percent' : '%'; as share) {
        | {{ share }}
      }
    </app-legend-row>
  `,
})
export class FpvChartLegendComponent extends ViewPort implements OnInit {
  readonly account = input.required<Pick<FpvAccountAlternative, 'name' | 'percentage' | 'balance'>>();
  readonly color = input<string>();
  /**
   * Can stay unknown because it serves for nothing but the comparison by identity.
   */
  readonly selectedMarket = input<unknown>();
  protected readonly titleCase = titleCase;

  ngOnInit(): void {
    this.onInitViewport();
  }
}
