import { Component, ElementRef, inject, input, signal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** The button that opens a box of help, and closes it. Whoever leaves the box is back on the button. */
@Component({
  selector: 'button[appHelp]',
  standalone: false,
  template: `<img [src]="icon" alt="" />`,
  host: {
    type: 'button',
    class: 'auth-icon-btn',
    '[attr.aria-label]': 'appHelp()',
    '[attr.aria-expanded]': 'isOpen()',
    '(click)': 'isOpen.set(!isOpen())',
  },
})
export class HelpButtonComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** What it explains. */
  readonly appHelp = input.required<string>();
  readonly isOpen = signal(false);
  protected readonly icon = constants.images.auth.icon_info_white;

  readonly close = (): void => {
    this.isOpen.set(false);
    this.host.focus();
  };
}

/** A box of help under the name of its button. */
@Component({
  selector: 'app-help-panel',
  standalone: false,
  template: `
    <button appClose class="auth-icon-btn" (click)="button().close()"></button>
    <h2>{{ button().appHelp() }}</h2>
    <p><ng-content /></p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5) var(--space-5);
      border-radius: var(--radius);
      background: var(--paper);
      color: var(--ink);
    }

    button {
      float: right;
    }

    h2 {
      margin: var(--space-2) 0;
      font-size: var(--text-md);
    }
  `,
})
export class HelpPanelComponent {
  readonly button = input.required<HelpButtonComponent>();
}
