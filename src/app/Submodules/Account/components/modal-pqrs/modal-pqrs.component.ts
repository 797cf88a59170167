import { Component } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { constants } from '@shared/utils/config/constants';
import { qorLinks } from '@shared/utils/config/fpv-links';

/** Tells how to send the bank a petition or a complaint. */
@Component({
  selector: 'app-modal-pqrs',
  standalone: false,
  template: `
    <div class="sheet">
      <button
        type="button"
        class="back"
        [attr.aria-label]="'general.config.labels.BACK' | translate"
        (click)="closeModal()"
      >
        <img [src]="arrow" alt="" />
      </button>
      <h2>{{ 'menu.items.messages.PQR_TITLE' | translate }}</h2>
      <p>{{ 'menu.items.messages.PQR_MESSAGE_1' | translate }}</p>
      <a class="button button--solid" [href]="mail">{{ 'menu.items.messages.PQR_BUTTON' | translate }}</a>
      <p>
        {{ 'menu.items.messages.PQR_MESSAGE_2' | translate }}
        <a [href]="customerServiceLink" target="_blank" rel="noopener">Qor Fendral.</a>
      </p>
      <button type="button" class="button button--plain" (click)="closeModal()">
        {{ 'general.config.labels.CLOSE' | translate }}
      </button>
    </div>
  `,
  styleUrl: './modal-pqrs.component.scss',
})
export class ModalPqrsComponent {
  protected readonly arrow = constants.images.arrowLeftBlue;
  protected readonly mail = `mailto:${constants.mails.CONTACT}`;
  protected readonly customerServiceLink = qorLinks.webSite.CUSTOMER_SERVICE;
  protected readonly closeModal = modalCloser();
}
