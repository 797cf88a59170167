import { inject, Injectable } from '@angular/core';
import { TranslateCustomService } from '../../translate/translate-custom.service';

/** How the sheet of a choice looks. */
export interface SelectOptions {
  header: string;
  cssClass: string;
  showBackdrop: false;
}

/** The settings of the sheets in which the client chooses one of several things. */
@Injectable({ providedIn: 'root' })
export class SelectService {
  private readonly texts = inject(TranslateCustomService);

  readonly getDefaultOptions = this.settings('general.config.labels.CHOOSE');
  readonly getDefaultOptionsTransfer = this.settings('general.config.choose.ACCOUNT');
  readonly getDefaultOptionsTransferBank = this.settings('general.config.choose.BANK');
  readonly getDefaultOptionsTransferPerson = this.settings('general.config.choose.PERSON');
  readonly getDefaultOptionsAlternatives = this.settings('fpv.config.labels.CHOOSE_PORTFOLIO');
  readonly getDefaultOptionsCatalog = this.settings('general.config.choose.DOCUMENT');
  readonly getDefaultOptionsRetirosBancarios = this.settings('transactions.fic.labels.withdraw.WAYS');

  private settings(header: string): (customClass?: string) => SelectOptions {
    return (cssClass = 'qor-select') => ({ header: this.texts.instant(header), cssClass, showBackdrop: false });
  }
}
