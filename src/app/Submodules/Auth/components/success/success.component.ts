import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/**
 * The last screen of a way through the sign-in pages: between its tags stands what has been done. What is marked with
 * `below` stands under the button.
 */
@Component({
  selector: 'app-auth-success',
  standalone: false,
  template: `
    <app-qor-auth-container [isLoaded]="true">
      <img class="mark" [src]="icon()" alt="" />
      <ng-content />
      <form class="auth-form" (submit)="$event.preventDefault(); goOn.emit()">
        <app-auth-continue [buttonId]="buttonId()" [isDisabled]="isDisabled()" />
      </form>
      <ng-content select="[below]" />
    </app-qor-auth-container>
  `,
  styles: `
    .mark {
      width: 72px;
      height: 72px;
      margin-bottom: var(--space-6);
    }
  `,
})
export class SuccessComponent {
  readonly buttonId = input.required<string>();
  readonly isDisabled = input(false);
  readonly icon = input<string>(constants.images.auth.icon_Ok_White);
  /** The button "Continuar". */
  readonly goOn = output();
}
