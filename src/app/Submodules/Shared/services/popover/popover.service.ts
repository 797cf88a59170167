import { inject, Injectable, Type } from '@angular/core';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { PopoverController } from '@ionic/angular/popover-controller';

/** Opens the bubbles that explain something. A tap outside closes them. */
@Injectable({ providedIn: 'root' })
export class PopoverService {
  private readonly controller = inject(PopoverController);
  private readonly texts = inject(TranslateCustomService);

  /** Shows a component where the client tapped. A message goes to its input of that name. */
  async presentInfoPopover(event: Event, component: Type<unknown>, message?: string): Promise<HTMLIonPopoverElement> {
    const popover = await this.controller.create({
      component,
      componentProps: message ? { message } : {},
      event,
      htmlAttributes: { role: 'dialog', 'aria-label': this.texts.instant('general.config.labels.MORE_INFO') },
      mode: 'ios',
      showBackdrop: false,
    });
    await popover.present();
    return popover;
  }

  // Nobody calls what follows.

  async tabsValid(valid: boolean): Promise<boolean> {
    return valid;
  }
}
