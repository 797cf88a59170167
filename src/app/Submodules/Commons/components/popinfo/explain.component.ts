import { Component, DestroyRef, inject, input, Type } from '@angular/core';
import { MessageInfoComponent } from '@shared/components/message-info/message-info.component';
import { PopoverService } from '@shared/services/popover/popover.service';

/** A mark that explains the word beside it in a bubble. */
@Component({
  selector: 'app-explain',
  standalone: false,
  template: `
    <button
      type="button"
      [attr.aria-label]="'general.config.labels.MORE_INFO' | translate"
      (click)="presentPopover($event)"
    >
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <path d="M12 11v6m0-10v.01M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0" />
      </svg>
    </button>
  `,
  styleUrl: './explain.component.scss',
})
export class ExplainComponent {
  private readonly popovers = inject(PopoverService);
  private popover?: Promise<HTMLIonPopoverElement>;
  readonly about = input<Type<unknown>>(MessageInfoComponent);
  /** The explanation, where it is one plain text. */
  readonly message = input<string>();

  constructor() {
    inject(DestroyRef).onDestroy(() => void this.popover?.then((popover) => popover.dismiss()));
  }

  protected async presentPopover(event: Event): Promise<void> {
    if (this.popover) return;
    this.popover = this.popovers.presentInfoPopover(event, this.about(), this.message());
    const popover = await this.popover;
    void popover.onDidDismiss().then(() => (this.popover = undefined));
  }
}
