import { Injectable } from '@angular/core';

/** Settings of a choice sheet. */
export interface SelectOptions {
  header: string;
  cssClass: string;
  showBackdrop: boolean;
}

/** The settings that the select fields hand to their choice sheets. */
@Injectable({ providedIn: 'root' })
export class SelectService {
  getDefaultOptions(customClass = 'qor-select'): SelectOptions {
    return { header: 'Seleccionar:', cssClass: customClass, showBackdrop: false };
  }
}
