import { Component, inject } from '@angular/core';
import { isTaxed, isTyped } from '@shared/services/transactions/cancel-order';
import { CancelService } from '@shared/services/transactions/cancel.service';
import { constants } from '@shared/utils/config/constants';
import { closingHour } from '@shared/utils/models/transactions/closing-hour';
import { titleCase } from '@shared/utils/texts';

const { endpoints, images } = constants;

/** The third step of a cancellation: what is about to happen, and the tap that makes it happen. */
@Component({
  selector: 'app-cancel-confirm',
  standalone: false,
  templateUrl: './cancel-confirm.page.html',
})
export class CancelConfirmPage {
  protected readonly flow = inject(CancelService);
  protected readonly data = this.flow.getDataTransaction();
  protected readonly account = this.readAccount();
  protected readonly isTaxed = isTaxed(this.data);
  protected readonly hour = closingHour(this.data.fund?.closingTime);
  protected readonly titleCase = titleCase;
  protected readonly icons = { info: images.infoBlue, warning: images.auth.icon_triangle_alert };

  protected readonly goBack = (): void => this.flow.goToBack(endpoints.transactions.fic.cancel.bank);
  protected readonly onConfirmWithdraw = () => this.flow.onCancel();

  private readAccount() {
    const { destination, accountBank, typed } = this.data;
    return isTyped(destination!)
      ? {
          holder: typed?.accountHolder,
          documentType: typed?.documentsType.strDescripcion,
          document: typed?.document,
          number: typed?.accountNumber,
          bank: typed?.banks.name,
          type: typed?.accountsType.name,
        }
      : {
          holder: accountBank?.titularName,
          documentType: accountBank?.titularDocumentType,
          document: accountBank?.titularDocumentNumber,
          number: accountBank?.accountNumber,
          bank: accountBank?.name,
          type: accountBank?.accountType,
        };
  }
}
