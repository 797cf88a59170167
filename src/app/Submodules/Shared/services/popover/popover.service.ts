import { inject, Injectable, Type } from '@angular/core';
import { PopoverController } from '@ionic/angular/popover-controller';

/** Opens the bubbles that explain something. A tap outside closes them. */
@Injectable({ providedIn: 'root' })
export class PopoverService {
  private readonly controller = inject(PopoverController);

  /** Shows a component where the client tapped. A message goes to its input of that name. */
  async presentInfoPopover(event: Event, component: Type<unknown>, message?: string): Promise<HTMLIonPopoverElement> {
    const popover = await this.controller.create({
      component,
      componentProps: message ? { message } : {},
      event,
      mode: 'ios',
      showBackdrop: false,
      translucent: true,
    });
    await popover.present();
    return popover;
  }

  // Nobody calls what follows.

  async tabsValid(valid: boolean): Promise<boolean> {
    return valid;
  }
}
