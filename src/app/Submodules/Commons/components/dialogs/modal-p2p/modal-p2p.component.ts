import { Component, computed, input } from '@angular/core';
import { CmsContent } from '@shared/services/catalogue/catalogue.service';
import { modalCloser } from '@shared/services/modal/modal-closer';

/** The questions that clients ask about the payment gateway. */
@Component({
  selector: 'app-modal-p2p',
  standalone: false,
  templateUrl: '../modal-conditions/modal-conditions.component.html',
  styleUrl: '../modal-conditions/modal-conditions.component.scss',
})
export class ModalP2pComponent {
  readonly params = input<CmsContent>();
  protected readonly content = computed(() => this.params() ?? null);
  protected readonly labelClose = 'auth.MESSAGE.modals.BUTTON_CLOSE';
  protected readonly closeModal = modalCloser();
}
