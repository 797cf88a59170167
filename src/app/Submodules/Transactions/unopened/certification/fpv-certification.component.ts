import { Component } from '@angular/core';

/** Asks whether tax was withheld from the money of earlier contributions, and says what a "Si" means. */
@Component({
  selector: 'app-fpv-certification',
  standalone: false,
  template: `
    @let labels = 'transactions.fpv.labels.certifications.withholding.';
    <p>{{ labels + 'ORIGIN' | translate }}</p>
    <p>
      <strong>{{ labels + 'QUESTION' | translate }}</strong>
    </p>
    <p class="quiet">{{ labels + 'YES' | translate }}</p>
  `,
  host: { class: 'list' },
})
export class FpvCertificationComponent {}
