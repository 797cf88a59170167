import { Component, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** Tells, above a page that stays closed, that the client's request can't be processed now, and whom to ask. */
@Component({
  selector: 'app-disclaimer-causal',
  standalone: false,
  template: `
    <div [class]="'card blank ' + nameClass()" role="status">
      <img [src]="icon" alt="" />
      <p>{{ 'general.config.disclaimer.TEXT' | translate }}</p>
      <p>{{ 'general.config.disclaimer.CONTACT' | translate }}</p>
      <strong>{{ contact }}</strong>
    </div>
  `,
  styles: `
    .card {
      position: relative;
      z-index: 2;
      width: min(100%, 312px);
      margin: 0 auto;
    }

    .movements-fic {
      top: calc(-1 * var(--space-12));
    }

    strong {
      color: var(--ink);
      overflow-wrap: anywhere;
    }
  `,
})
export class DisclaimerCausalComponent {
  /** "movements-fic" draws the card higher. */
  readonly nameClass = input('');
  protected readonly icon = constants.images.infoTwo;
  protected readonly contact = constants.mails.CONTACT;
}
