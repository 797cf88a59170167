import { Component, inject } from '@angular/core';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';
import { constants } from '@shared/utils/config/constants';

/** The cross that closes a sheet, a dialog or a box of help. */
@Component({
  selector: 'button[appClose]',
  standalone: false,
  template: `<img [src]="cross" alt="" />`,
  host: { type: 'button', '[attr.aria-label]': 'name' },
})
export class CloseComponent {
  protected readonly name = inject(TranslateCustomService).instant('general.config.labels.CLOSE');
  protected readonly cross = constants.images.closeModal;
}
