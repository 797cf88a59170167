import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { Router } from '@angular/router';
import { PositionService } from '@shared/services/position/position.service';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';
import { convertCaseWhithConnector } from '@shared/utils/texts';
import { WITHOUT_PAGE } from '../list-summary/list-summary.component';
import { mainIndex, RingMeasures, RingSlice } from '../ring/ring';

const { colors } = constants.config.markets;

/** The most characters of an amount that is still the largest on the page when it stands inside the ring. */
const ROOM = 16;

/** The client's position as a ring: one slice for each product group, with the total, or a tapped group, in the middle. */
@Component({
  selector: 'app-donut-chart',
  standalone: false,
  template: `
    @let total = totalAmount() | money;
    <app-ring
      [slices]="slices()"
      [measures]="measures"
      [isStill]="isStill"
      [heading]="tapped()?.name ?? ('Consolidated.config.labels.TOTAL_PORTFOLIO' | translate)"
      [value]="tapped() ? (tapped()?.amount | money) : total"
      [isAbove]="total.length > room"
      [isLink]="!!route()"
      (choose)="tappedIndex.set($event)"
      (openPage)="onSeeMore()"
    />
    <p class="quiet">{{ 'Consolidated.config.DATA_DATE' | translate }} {{ dataDate() | day }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
      align-content: start;
      text-align: center;
    }
  `,
})
export class DonutChartComponent {
  private static hasOpened = false;
  private readonly router = inject(Router);
  private readonly marketsInfo = inject(PositionService).getExtraDataMarkets();

  readonly markets = input.required<ProductGroup[]>();
  readonly totalAmount = input<number>();
  readonly dataDate = input<Date>();

  protected readonly room = ROOM;
  protected readonly measures: RingMeasures = {
    size: 500,
    outer: 225,
    inner: [175, 165],
    sizedBy: 'amount',
    delay: 0,
    step: 400,
    sweep: 1400,
    chosen: [18, 40],
    others: 0,
  };
  /** The ring opens once in a run of the app: who comes back knows it already. */
  protected readonly isStill = DonutChartComponent.hasOpened;
  protected readonly slices = computed(
    () =>
      this.markets().map(({ producto, saldoActual, porcentajePortafolio }): RingSlice => ({
        name: convertCaseWhithConnector(producto ?? ''),
        amount: saldoActual,
        share: porcentajePortafolio,
        color: colors[producto],
      })),
    // The same figures once more are no reason to draw again.
    { equal: (a, b) => JSON.stringify(a) === JSON.stringify(b) },
  );
  protected readonly tappedIndex = linkedSignal<RingSlice[], number | undefined>({
    source: this.slices,
    computation: () => undefined,
  });
  protected readonly tapped = computed(() => {
    const index = this.tappedIndex();
    return index === undefined ? undefined : this.slices()[index];
  });
  /** Where a tap on the text leads: to the tapped group, before that to the largest one. */
  protected readonly route = computed(() => {
    const group = this.markets()[this.tappedIndex() ?? mainIndex(this.slices())] as ProductGroup | undefined;
    return group && !WITHOUT_PAGE.includes(group.producto) ? this.marketsInfo[group.producto]?.url : undefined;
  });

  constructor() {
    DonutChartComponent.hasOpened = true;
  }

  protected onSeeMore(): void {
    const url = this.route();
    if (url) void this.router.navigateByUrl(url);
  }
}
