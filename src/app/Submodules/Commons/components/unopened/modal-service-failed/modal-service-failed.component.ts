import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';

/** Tells the client that the bank's services fail, where to ask if they go on failing, and offers to start anew. */
@Component({
  selector: 'app-modal-service-failed',
  standalone: false,
  template: `
    <app-dialog-card [icon]="icon" [heading]="'menu.items.services.DESCRIPTION_MESSAGE_FAILED' | translate">
      <p>{{ 'menu.items.services.SUBDESCRIPTION_MESSAGE_FAILED' | translate }}</p>
      <strong>{{ contact }}</strong>
      <div class="actions">
        <app-button-generic fill="solid" [action]="reintentarAction">
          {{ 'menu.items.services.CLOSE_DIALOG' | translate }}
        </app-button-generic>
        <app-button-generic fill="outline" [action]="closeModal">
          {{ 'menu.items.services.HOME_DIALOG' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ModalServiceFailedComponent {
  private readonly router = inject(Router);
  protected readonly icon = constants.images.alertCircular;
  protected readonly contact = constants.mails.CONTACT;
  protected readonly reintentarAction = modalCloser();

  /** The log-in page ends what stands and makes the captcha ready. */
  protected readonly closeModal = async (): Promise<void> => {
    await this.reintentarAction();
    await this.router.navigateByUrl(constants.endpoints.login);
  };
}
