import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { CatalogueService } from '@shared/services/catalogue/catalogue.service';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { constants } from '@shared/utils/config/constants';
import { lastLook } from '@shared/utils/last-look';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import { ModalP2pComponent } from '../../dialogs/modal-p2p/modal-p2p.component';
import type { PaymentSteps } from './payment-steps';

/** The last step before a payment: what is about to happen, and the tap that makes it happen. */
@Component({
  selector: 'app-payment-confirm',
  standalone: false,
  templateUrl: './payment-confirm.page.html',
})
export class PaymentConfirmPage {
  private readonly catalogues = inject(CatalogueService);
  private readonly errors = inject(HandleErrorsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  protected readonly payment = inject(ActivatedRoute).snapshot.data['payment'] as PaymentSteps<object>;
  protected readonly flow = inject(this.payment.flow);
  protected readonly summary = this.payment.summary(this.flow.getDataTransaction());
  protected readonly hour = closingHour(this.summary.closingTime);
  protected readonly p2p = constants.images.p2p;

  protected readonly goBack = (): void => this.flow.goToBack(this.payment.back);
  protected readonly onConfirm = () => this.flow.pay(this.payment.hasLastLook ? lastLook : undefined);

  /** The questions that clients ask about the payment gateway. */
  protected async onShowMoreInfo(): Promise<void> {
    const content = await this.loading.during(() => answerOf(this.catalogues.getTexts('placetopayfaq')));
    const config = {
      component: ModalP2pComponent,
      cssClass: 'modal-qor-conditions modal-qor-display',
      backdropDismiss: true,
    };
    if (content?.[0]) await this.modals.presentModal(config, content[0]);
    else await this.errors.openErrorServicesModal();
  }
}
