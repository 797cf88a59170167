import { Component, input, signal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** A card that a tap opens and closes. */
@Component({
  selector: 'app-fold',
  standalone: false,
  template: `
    <button type="button" [attr.aria-expanded]="isOpen()">
      <span>
        <strong>{{ isOpen() ? (openHeading() ?? heading()) : heading() }}</strong>
        @if (note()) {
          <small>{{ note() }}</small>
        }
      </span>
      <img [src]="arrow" alt="" />
    </button>
    @if (isOpen()) {
      <ng-content />
    }
  `,
  styleUrl: './fold.component.scss',
  host: { class: 'card', '(click)': 'onToggleCard($event)' },
})
export class FoldComponent {
  readonly heading = input.required<string>();
  /** The title while the card is open, where it is another one. */
  readonly openHeading = input<string>();
  readonly note = input('');
  protected readonly isOpen = signal(false);
  protected readonly arrow = constants.images.arrowDownGreen;

  /** A tap anywhere counts, except on a button or a figure to copy, or when it ends the marking of a text. */
  protected onToggleCard({ target }: Event): void {
    if (getSelection()?.type === 'Range') return;
    if (!(target as Element).closest('button:not([aria-expanded]), dd')) this.isOpen.update((isOpen) => !isOpen);
  }
}
