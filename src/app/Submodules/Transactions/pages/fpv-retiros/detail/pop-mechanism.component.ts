import { Component } from '@angular/core';

/** Explains which contributions a pensioner may want to use up first. */
@Component({
  selector: 'app-pop-mechanism',
  standalone: false,
  template: `{{ 'transactions.fpv.labels.cancel.details.MECHANISM_HELP' | translate }}`,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
      font-size: var(--text-xs);
    }
  `,
})
export class PopMechanismComponent {}
