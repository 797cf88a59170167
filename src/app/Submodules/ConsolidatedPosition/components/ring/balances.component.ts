import { Component, computed, input, linkedSignal, output } from '@angular/core';
import type { Digits } from '@shared/utils/pipes/figures.pipe';
import { mainIndex, RingMeasures, RingSlice } from './ring';

/** How several holdings share a balance. The largest one is named in the ring until another is tapped. */
@Component({
  selector: 'app-balances',
  standalone: false,
  template: `
    <h2>{{ 'fics.config.labels.donut.LABEL_CONSOLIDATED_BALANCES' | translate }}</h2>
    <app-ring
      [slices]="slices()"
      [measures]="measures()"
      [heading]="chosen()?.name ?? ''"
      [value]="chosen()?.amount | money: digits()"
      (choose)="onChoose($event)"
    />
    <div>
      @if (total() !== undefined) {
        <dl class="facts">
          <div>
            <dt>{{ 'fics.config.labels.donut.LABEL_TOTAL_BALANCE' | translate }}</dt>
            <dd class="strong">{{ total() | money: digits() }}</dd>
          </div>
        </dl>
      }
      <ng-content />
    </div>
  `,
  styles: `
    h2 {
      text-align: center;
    }

    :host > div {
      width: min(100%, 26rem);
      margin: 0 auto;
    }

    // The slice that stands out leaves less room.
    app-ring {
      --largest: 1.25rem;
      --room: 92cqi;
    }
  `,
  host: { class: 'column' },
})
export class BalancesComponent {
  readonly slices = input.required<RingSlice[]>();
  readonly measures = input.required<RingMeasures>();
  readonly total = input<number>();
  readonly digits = input<Digits>('currency');
  /** A slice stands out. */
  readonly highlight = output<void>();

  protected readonly chosenIndex = linkedSignal(() => mainIndex(this.slices()));
  protected readonly chosen = computed(() => this.slices()[this.chosenIndex()] as RingSlice | undefined);

  protected onChoose(index: number): void {
    this.chosenIndex.set(index);
    this.highlight.emit();
  }
}
