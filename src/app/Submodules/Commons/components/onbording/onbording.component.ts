import { Component, computed, ElementRef, inject, signal, viewChild } from '@angular/core';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';

const { tab1, tab2, tab3, tab4, extracts } = constants.images.onbording;

/** The tour through the app that a client sees on the first visit. */
@Component({
  selector: 'app-onbording',
  standalone: false,
  templateUrl: './onbording.component.html',
  styleUrl: './onbording.component.scss',
})
export class OnbordingComponent {
  private readonly storage = inject(StorageService);
  private touchedAt = 0;
  /** The dialog that holds the tour; the interface kit sets it. */
  modal?: HTMLIonModalElement;

  protected readonly logo = constants.images.logo;
  protected readonly current = signal(0);
  protected readonly slides = [
    {
      title: 'tour.WELCOME.title',
      text: 'tour.WELCOME.text',
    },
    {
      picture: tab1,
      title: 'tour.PORTFOLIO.title',
      text: 'tour.PORTFOLIO.text',
    },
    {
      picture: tab2,
      title: 'tour.MOVEMENTS.title',
      text: 'tour.MOVEMENTS.text',
    },
    {
      picture: tab3,
      title: 'tour.TRANSACTIONS.title',
      text: 'tour.TRANSACTIONS.text',
    },
    {
      picture: extracts,
      title: 'tour.STATEMENTS.title',
      text: 'tour.STATEMENTS.text',
    },
    {
      picture: tab4,
      title: 'tour.HELP.title',
      text: 'tour.HELP.text',
    },
  ];

  protected readonly isLast = computed(() => this.current() === this.slides.length - 1);
  private readonly main = viewChild.required<ElementRef<HTMLButtonElement>>('main');

  /** The main button: on to the next step, and out of the last one. */
  protected async goOn(): Promise<void> {
    if (this.isLast()) await this.hideOnbording();
    else this.swipeNext();
  }

  protected swipeNext(): void {
    this.current.update((index) => Math.min(index + 1, this.slides.length - 1));
  }

  protected preview(): void {
    this.current.update((index) => Math.max(index - 1, 0));
    // The first step has no way back: without its button the focus would leave the tour.
    if (this.current() === 0) this.main().nativeElement.focus();
  }

  protected onTouchStart(event: TouchEvent): void {
    this.touchedAt = event.changedTouches[0].clientX;
  }

  protected onTouchEnd(event: TouchEvent): void {
    const way = event.changedTouches[0].clientX - this.touchedAt;
    if (way < -40) this.swipeNext();
    else if (way > 40) this.preview();
  }

  /** Closes the tour for good. */
  protected async hideOnbording(): Promise<void> {
    await this.storage.set('onbording', false);
    // A dialog that opened later may lie below the tour.
    await this.modal?.dismiss();
  }
}
