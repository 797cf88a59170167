import { Component, computed, input } from '@angular/core';
import { titleCase } from '@shared/utils/texts';
import type { FicPositionFund } from '../../../services/fund-position';
import { placeColor, RingMeasures, RingSlice } from '../../ring/ring';

/** The client's funds as a ring. */
@Component({
  selector: 'app-donut-chart',
  standalone: false,
  template: `
    <app-balances [slices]="slices()" [measures]="measures" [total]="totalAmount()">
      <p class="quiet">*{{ 'Consolidated.config.DATA_DATE' | translate }} {{ dataDate() | day }}</p>
    </app-balances>
  `,
})
export class DonutChartComponent {
  readonly funds = input.required<FicPositionFund[]>();
  readonly totalAmount = input<number>();
  readonly dataDate = input<Date>();

  protected readonly measures: RingMeasures = {
    size: 500,
    outer: 225,
    inner: [175, 165],
    sizedBy: 'amount',
    delay: 400,
    step: 400,
    sweep: 950,
    highlight: 1500,
    chosen: [20, 20],
    others: 0,
  };
  protected readonly slices = computed(() =>
    this.funds().map(({ fund, totalAmount, percentage }, index): RingSlice => ({
      name: titleCase(fund),
      amount: totalAmount,
      share: percentage,
      color: placeColor(index),
    })),
  );
}
