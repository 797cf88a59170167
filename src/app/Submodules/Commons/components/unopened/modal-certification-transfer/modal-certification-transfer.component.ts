/*
 * A dialog with two ways out: one button only closes it, so the client stays on the page and can
 * add the certificate; the other closes it and goes to the consolidated position.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';

/** Asks whether a contribution to the pension fund shall really go without its certificate. */
@Component({
  selector: 'app-modal-certification-transfer',
  standalone: false,
  template: `
    @let labels = 'transactions.certification.';
    <app-dialog-card [heading]="labels + 'TITLE' | translate">
      <p>{{ labels + 'TEXT' | translate }}</p>
      <div class="actions">
        <app-button-generic fill="solid" [action]="close">{{ labels + 'CERTIFY' | translate }}</app-button-generic>
        <app-button-generic [action]="leave">{{ labels + 'LEAVE' | translate }}</app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalCertificationTransferComponent {
  private readonly router = inject(Router);
  protected readonly close = modalCloser();

  /**
   * An arrow function in a field keeps this when the template hands it to the button as a value.
   * The dialog is closed before the page changes, so that it doesn't stand over the new one.
   */
  protected readonly leave = async (): Promise<void> => {
    await this.close();
    await this.router.navigateByUrl(constants.endpoints.consolidated_position);
  };
}
