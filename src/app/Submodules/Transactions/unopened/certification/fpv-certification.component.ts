import { Component } from '@angular/core';

/** Asks whether tax was withheld from the money of earlier contributions, and says what a "Si" means. */
@Component({
  selector: 'app-fpv-certification',
  standalone: false,
  template: `
    <p>{{ 'transactions.fpv.labels.certifications.withholding.ORIGIN' | translate }}</p>
    <p>
      <strong>{{ 'transactions.fpv.labels.certifications.withholding.QUESTION' | translate }}</strong>
    </p>
    <p class="quiet">{{ 'transactions.fpv.labels.certifications.withholding.YES' | translate }}</p>
  `,
  host: { class: 'list' },
})
export class FpvCertificationComponent {}
