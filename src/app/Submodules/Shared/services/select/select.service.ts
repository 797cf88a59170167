import { inject, Injectable } from '@angular/core';
import { TranslateCustomService } from '../translate/translate-custom.service';

/** Settings of a choice sheet. */
export interface SelectOptions {
  header: string;
  cssClass: string;
  showBackdrop: boolean;
}

/** The settings that the select fields hand to their choice sheets. */
@Injectable({ providedIn: 'root' })
export class SelectService {
  private readonly texts = inject(TranslateCustomService);

  getDefaultOptions(customClass = 'qor-select'): SelectOptions {
    return { header: this.texts.instant('general.config.labels.CHOOSE'), cssClass: customClass, showBackdrop: false };
  }
}
