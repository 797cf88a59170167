import { Component, inject, input, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalDataGeneric, ModalService } from '@shared/services/modal/modal.service';
import { OpeningService } from '@shared/services/transactions/opening.service';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';
import { ModalConditionFundsComponent } from '../../unopened/modal-condition-funds/modal-condition-funds.component';

/** What the sheet shows, and what follows when the client wants to enter the fund. */
export interface OpeningDescription {
  fund: FicOpeningFund;
  /** The fund's name as the flow writes it. */
  title: string;
  idButton: string;
  /** What begins in place of an opening, such as a transfer into the fund. */
  startTransaction?: () => unknown;
}

/** The sheet about a fund that the client could enter: figures, description, documents, and the regulation to accept. */
@Component({
  selector: 'app-modal-opening-description',
  standalone: false,
  templateUrl: './modal-opening-description.component.html',
})
export class ModalOpeningDescriptionComponent {
  private readonly close = modalCloser();
  private readonly modals = inject(ModalService);
  private readonly opening = inject(OpeningService);
  private readonly texts = inject(TranslateCustomService);

  readonly params = input.required<OpeningDescription>();
  protected readonly hasAccepted = signal(false);

  /** Opens the fund for a client who has accepted its regulation. */
  readonly goToNextStep = async (): Promise<void> => {
    if (this.hasAccepted()) await this.opening.acceptRegulationFund(this.params().fund);
  };

  // Nobody calls what follows.

  /** Asks for the acceptance in a dialog of its own, and opens the fund from there. */
  async invest(): Promise<void> {
    const { fund } = this.params();
    const params: ModalDataGeneric = {
      message: this.texts.instant('transactions.fic.labels.opening.sheet.ACCEPT'),
      messageDescription: this.texts.instant('transactions.fic.labels.opening.modalConditions.MESSAGE'),
      messageDescriptionSec: await this.opening.getConditionsUrl(fund),
      buttonOkData: {
        text: this.texts.instant('transactions.fic.labels.opening.modalConditions.OK_BUTTON'),
        action: () => this.opening.acceptRegulationFund(fund),
      },
      buttonCancelData: { text: this.texts.instant('transactions.fic.labels.opening.modalConditions.BACK_BUTTON') },
    };
    await this.close();
    await this.modals.presentModal({ component: ModalConditionFundsComponent, cssClass: 'modal-qor-generic' }, params);
  }
}
