import { Component, input } from '@angular/core';

/** "Continuar", the main button of the sign-in pages: it sends the form around it, and shows the waiting itself. */
@Component({
  selector: 'app-auth-continue',
  standalone: false,
  template: `
    <button
      type="submit"
      class="button auth-btn"
      [id]="buttonId()"
      [disabled]="isDisabled() && !isBusy()"
      [attr.aria-busy]="isBusy() || null"
    >
      {{ 'auth.LOGIN.document_and_password.general.BUTTON_CONTINUE' | translate }}
    </button>
  `,
  styles: ':host { display: contents; }',
})
export class ContinueComponent {
  readonly buttonId = input.required<string>();
  readonly isDisabled = input(false);
  readonly isBusy = input(false);
}
