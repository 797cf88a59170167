import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** A sheet that stands in a page's template and is open while the page says so. */
@Component({
  selector: 'app-sheet',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ion-modal
      [class]="'app-sheet ' + cssClass()"
      [isOpen]="isOpen()"
      [backdropDismiss]="!locked()"
      [attr.aria-label]="label()"
      (didDismiss)="onDismiss()"
    >
      <ng-template><ng-content /></ng-template>
    </ion-modal>
  `,
})
export class SheetComponent {
  readonly isOpen = input(false);
  /** Refuses a tap outside, Escape and the back key. */
  readonly locked = input(false);
  readonly cssClass = input('');
  /** What screen readers call the sheet. */
  readonly label = input.required<string>();
  /** The client has dismissed the sheet. */
  readonly closed = output<void>();

  protected onDismiss(): void {
    if (this.isOpen()) this.closed.emit();
  }
}
