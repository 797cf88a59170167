import { Component, input } from '@angular/core';
import type { FpvAccountAlternative } from '@shared/services/fpv/fpv.service';
import { placeColor } from '../../ring/ring';

/** The portfolios of a pension account. */
@Component({
  selector: 'app-fpv-alternatives',
  standalone: false,
  template: `
    <h2>{{ 'fpv.config.labels.PORTFOLIO' | translate }}</h2>
    @for (alternative of alternatives(); track $index) {
      <app-fpv-alternative [alternative]="alternative" [color]="colorOf($index)" />
    }
  `,
  host: { class: 'list' },
})
export class FpvAlternativesComponent {
  readonly alternatives = input<FpvAccountAlternative[]>();
  protected readonly colorOf = placeColor;
}
