import { Component } from '@angular/core';

/** Explains what a device of frequent use is. */
@Component({
  selector: 'app-popinfo-generic',
  standalone: false,
  template: `
    <h2>{{ 'auth.LOGIN.two_factor.general.DEVICE_HELP_TITLE' | translate }}</h2>
    <p>{{ 'auth.LOGIN.two_factor.general.DEVICE_HELP' | translate }}</p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
      font-size: var(--text-xs);
    }

    h2 {
      margin-bottom: var(--space-2);
      font-size: var(--text-sm);
      text-align: center;
    }
  `,
})
export class PopinfoGenericComponent {}
