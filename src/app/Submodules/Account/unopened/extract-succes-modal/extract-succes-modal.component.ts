import { Component, DestroyRef, inject, signal } from '@angular/core';
import { modalCloser } from '@shared/services/modal/modal-closer';

/** How often the bar grows by one of its steps, in milliseconds. */
const PACE = 1500;
const STEPS = 10;

/** Shows that a download is on its way. It goes when the bar is full, and says nothing about the outcome. */
@Component({
  selector: 'app-extract-succes-modal',
  standalone: false,
  template: `
    <app-dialog-card [heading]="'account.download.TITLE' | translate">
      <progress [value]="progress()" [max]="steps" [attr.aria-label]="'account.download.TITLE' | translate"></progress>
      <div class="actions">
        <app-button-generic fill="clear" [action]="closeModal">
          {{ 'general.config.labels.CANCEL' | translate }}
        </app-button-generic>
      </div>
    </app-dialog-card>
  `,
})
export class ExtracSuccesModalComponent {
  protected readonly steps = STEPS;
  protected readonly progress = signal(1);
  protected readonly closeModal = modalCloser();

  constructor() {
    const timer = setInterval(() => {
      if (this.progress() < STEPS) this.progress.update((progress) => progress + 1);
      else void this.closeModal();
    }, PACE);
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }
}
