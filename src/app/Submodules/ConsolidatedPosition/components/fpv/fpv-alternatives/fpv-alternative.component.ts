import { Component, inject, input } from '@angular/core';
import type { FpvAccountAlternative } from '@shared/services/fpv/fpv.service';
import { constants } from '@shared/utils/config/constants';
import { DetailService } from '../../../services/detail.service';

/** One portfolio with what it is worth. A tap opens it. */
@Component({
  selector: 'app-fpv-alternative',
  standalone: false,
  templateUrl: './fpv-alternative.component.html',
  styleUrls: ['../../holding.scss', './fpv-alternative.component.scss'],
})
export class FpvAlternativeComponent {
  private readonly details = inject(DetailService);
  readonly alternative = input.required<FpvAccountAlternative>();
  readonly color = input<string>();

  protected showDetailsAlternative(): void {
    void this.details.open(constants.endpoints.consolidated_position_voluntary_details, this.alternative());
  }
}
