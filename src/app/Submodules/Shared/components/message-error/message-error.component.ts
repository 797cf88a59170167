import { Component, input, signal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** Tells that a page's data could not be loaded. With a text and an action it has a button to try again. */
@Component({
  selector: 'app-message-error',
  standalone: false,
  template: `
    @for (turn of [tries()]; track turn) {
      <div [class]="'card blank blank--failed ' + cssClass()" role="alert">
        <img [src]="icon" alt="" />
        <p>
          {{ errorMessage() }}
          @if (errorMessageEsc()) {
            <br />{{ errorMessageEsc() }}
          }
        </p>
        @if (labelButton() && onClickButton()) {
          <app-button-generic [action]="retry">{{ labelButton() }}</app-button-generic>
        }
      </div>
    }
  `,
})
export class MessageErrorComponent {
  readonly errorMessage = input('');
  readonly errorMessageEsc = input('');
  readonly labelButton = input('');
  readonly onClickButton = input<() => unknown>();
  readonly cssClass = input('');
  protected readonly icon = constants.images.infoContrastRed;
  protected readonly tries = signal(0);

  /** A message that stays where it is would be silent: the next failure has one of its own. */
  protected readonly retry = async (): Promise<void> => {
    await this.onClickButton()?.();
    this.tries.update((tries) => tries + 1);
  };
}
