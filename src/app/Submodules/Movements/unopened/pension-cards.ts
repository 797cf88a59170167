/*
 * Gives the fund cards a second set of components that differ only in the host class 'pension'.
 * Inputs, signals and methods are inherited, but selector and template are not, so each decorator
 * states them again. The templates are the funds' own files, and editing one changes both sets. As
 * the selectors are equal too, the sets need separate modules, or a tag would match two
 * components.
 */
import { Component } from '@angular/core';
import * as fics from './fund-cards/fund-cards';

// The cards of the collective funds, as the pension's movements know them. The class tells them from their namesakes.
const host = { class: 'pension' };

@Component({ selector: 'app-fic-charge', standalone: false, templateUrl: './fund-cards/fic-charge.html', host })
export class FicChargeComponent extends fics.FicChargeComponent {}

@Component({
  selector: 'app-fic-charge-list',
  standalone: false,
  templateUrl: './fund-cards/fic-charge-list.html',
  host,
})
export class FicChargeListComponent extends fics.FicsChargeListComponent {}

@Component({
  selector: 'app-fic-charge-item',
  standalone: false,
  templateUrl: './fund-cards/fic-charge-item.html',
  host,
})
export class FicChargeItemComponent extends fics.FicsChargeItemComponent {}

/**
 * This template is written inline, so a change to it must be made in the parent's decorator as
 * well.
 */
@Component({
  selector: 'app-fic-charge-mobile-header',
  standalone: false,
  template: `<p>fic-charge-mobile-header works!</p>`,
  host,
})
export class FicChargeMobileHeaderComponent extends fics.FicChargeMobileHeaderComponent {}

/**
 * Inherits the linked selection: a new fund resets it to that fund's first charge.
 */
@Component({ selector: 'app-fic-item', standalone: false, templateUrl: './fund-cards/fic-item.html', host })
export class FicItemComponent extends fics.FicItemComponent {}

@Component({ selector: 'app-fic-movement', standalone: false, templateUrl: './fund-cards/fic-movement.html', host })
export class FicMovementComponent extends fics.FicMovementComponent {}

/**
 * Inherits the paging, which starts over when the movements input changes.
 */
@Component({
  selector: 'app-fic-movement-list',
  standalone: false,
  templateUrl: './fund-cards/fic-movement-list.html',
  host,
})
export class FicMovementListComponent extends fics.FicMovementListComponent {}

@Component({
  selector: 'app-fic-movement-item',
  standalone: false,
  templateUrl: './fund-cards/fic-movement-item.html',
  host,
})
export class FicMovementItemComponent extends fics.FicMovementItemComponent {}
