import { Component, input } from '@angular/core';
import type { FpvAccountAlternative } from '@shared/services/fpv/fpv.service';

/** The legend row of a pension portfolio beside its ring. */
@Component({
  selector: 'app-legend-item-alternative',
  standalone: false,
  template: `
    <app-legend-row [color]="color()">
      {{ market().name }}
      @if (market().percentage | figure: 'rate' : '%'; as share) {
        | {{ share }}
      }
    </app-legend-row>
  `,
})
export class LegendItemAlternativeComponent {
  readonly market = input.required<Pick<FpvAccountAlternative, 'name' | 'percentage'>>();
  readonly color = input<string>();
}
