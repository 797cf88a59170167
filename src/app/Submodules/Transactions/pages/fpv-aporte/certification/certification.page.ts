import { Component, inject, signal } from '@angular/core';
import { ContributionService } from '@shared/services/transactions/contribution.service';

/** The second step of a contribution to the pension fund: what the client declares about the money. */
@Component({
  selector: 'app-contributions-certification',
  standalone: false,
  templateUrl: './certification.page.html',
})
export class TransactionFpvCertificationPage {
  protected readonly flow = inject(ContributionService);
  protected readonly check1 = signal(false);
  protected readonly check2 = signal(false);
  protected readonly check3 = signal(false);

  constructor() {
    this.flow.askDeclaration();
  }

  protected readonly goBack = (): void => this.flow.goToBack(this.flow.home);

  /** The second question stands there only after a yes to the first one. */
  protected readonly onContinue = (): Promise<void> =>
    this.flow.onCertify({ check1: this.check1(), check2: this.check1() && this.check2(), check3: this.check3() });
}
