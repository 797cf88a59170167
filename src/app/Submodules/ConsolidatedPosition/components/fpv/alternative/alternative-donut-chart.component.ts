import { Component, computed, input } from '@angular/core';
import type { FpvAccount, FpvAccountAlternative } from '@shared/services/fpv/fpv.service';
import { RingMeasures, RingSlice } from '../../ring/ring';

const COLORS = ['#356BFC', '#CCD0D8', '#535C75', '#22B3A6', '#F0BA45'];

/** How the portfolios of an account share its balance, how that is taxed, and the way to each portfolio. */
@Component({
  selector: 'app-alternative-donut-chart',
  standalone: false,
  template: `
    <app-balances [slices]="slices()" [measures]="measures" [total]="accounts().balance" digits="amounts">
      @for (alternative of markets(); track $index) {
        <app-legend-item-alternative [market]="alternative" [color]="slices()[$index].color" />
      }
      <p class="quiet">*{{ 'Consolidated.config.DATA_DATE' | translate }} {{ dataDate() | day }}</p>
    </app-balances>
    <div class="list">
      <app-fold [heading]="'fpv.consolidated.position.tax.TITLE' | translate">
        <app-tax-position [taxed]="accounts()" />
      </app-fold>
      @for (alternative of markets(); track $index) {
        <app-list-summary-alternative [market]="alternative" [color]="slices()[$index].color" />
      }
    </div>
  `,
  // Its parts stand in the columns of the page.
  styles: ':host { display: contents; }',
})
export class AlternativeDonutChartComponent {
  readonly markets = input.required<FpvAccountAlternative[]>();
  readonly accounts = input.required<FpvAccount>();
  readonly dataDate = input<Date>();
  protected readonly measures: RingMeasures = {
    size: 500,
    outer: 225,
    inner: [175, 165],
    sizedBy: 'share',
    delay: 0,
    step: 570,
    sweep: 1500,
    highlight: 1500,
    chosen: [25, 25],
    others: 0,
  };
  protected readonly slices = computed(() =>
    this.markets().map(({ name, balance, percentage }, index): RingSlice => ({
      name,
      amount: balance,
      share: percentage,
      color: COLORS[index % COLORS.length],
    })),
  );
}
