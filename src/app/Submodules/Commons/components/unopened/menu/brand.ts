/*
 * Two plain pieces that frame a page: a bar with the logo, and a foot with the logo, two notes and
 * a line about rights. Neither takes inputs or keeps state; the texts of the foot come from the
 * language files through the translate pipe.
 */
import { Component } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** A bar with the bank's name. */
@Component({
  selector: 'app-header',
  standalone: false,
  template: `<header class="page-header"><img [src]="logo" alt="Qor Fendral" /></header>`,
})
export class HeaderComponent {
  /**
   * A template can read only members of its own class, so the constant is held in a field.
   */
  protected readonly logo = constants.images.logo;
}

/** The foot of a page: the bank's name and its legal notes. */
@Component({
  selector: 'app-footer',
  standalone: false,
  template: `
    <footer>
      <img [src]="logo" alt="Qor Fendral" />
      <p class="notes">
        <span>{{ 'menu.footer.TERMS' | translate }}</span> | <span>{{ 'menu.footer.PRIVACY' | translate }}</span>
      </p>
      <p>{{ 'menu.footer.RIGHTS' | translate }}</p>
    </footer>
  `,
  styles: `
    footer {
      display: grid;
      gap: var(--space-4);
      justify-items: center;
      padding: var(--space-8) var(--space-5);
      background: var(--ink);
      color: var(--on-dark);
      font-size: var(--text-sm);
      text-align: center;
    }

    span {
      text-decoration: underline;
    }
  `,
})
export class FooterComponent {
  protected readonly logo = constants.images.logo;
}
