import {
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';

/** A sheet that stands in a page's template and is open while the page says so. */
@Component({
  selector: 'app-sheet',
  standalone: false,
  template: `
    @if (isComing() || isOpen() || isLeaving()) {
      <ion-modal
        [class]="'app-sheet ' + cssClass()"
        [isOpen]="isComing() || isOpen()"
        [backdropDismiss]="!locked()"
        [attr.aria-label]="label()"
        (willPresent)="isLeaving.set(true)"
        (didPresent)="isComing.set(false)"
        (didDismiss)="onDismiss()"
      >
        <ng-template><ng-content /></ng-template>
      </ion-modal>
    }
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

  /** A sheet that is closed before it has come up comes up first: until then it can't be taken away. */
  protected readonly isComing = linkedSignal<boolean, boolean>({
    source: this.isOpen,
    computation: (isOpen, previous) => isOpen || !!previous?.value,
  });
  /** Keeps the sheet in the page until it has gone from the screen. */
  protected readonly isLeaving = signal(false);

  private readonly modal = viewChild<unknown, ElementRef<HTMLIonModalElement>>(IonModal, { read: ElementRef });

  constructor() {
    // The kit would go on with a sheet that is still coming up when its page goes.
    inject(DestroyRef).onDestroy(() => {
      const modal = this.modal()?.nativeElement;
      modal?.addEventListener('didPresent', () => void modal.dismiss());
    });
  }

  protected onDismiss(): void {
    this.isLeaving.set(false);
    if (this.isOpen()) this.closed.emit();
  }
}
