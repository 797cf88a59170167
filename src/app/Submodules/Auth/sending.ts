import { computed, DestroyRef, inject, signal } from '@angular/core';
import { CaptchaService } from '@shared/services/captcha/captcha.service';
import { LoadingService } from '@shared/services/loading/loading.service';

/**
 * What a page of the sign-in sends to the bank. One thing is under way at a time, the page's main button waits for it,
 * and the screen takes no taps until it has ended. The captcha's mark stands for as long as the page.
 */
export class Sending {
  private readonly loading = inject(LoadingService);
  private readonly isOwn = signal(false);

  /** Something is under way: nothing else may start. */
  readonly isBlocked = computed(() => this.loading.isWorking());
  /** The main button's own work is under way. */
  readonly isBusy = computed(() => this.isOwn() && this.isBlocked());

  constructor() {
    const captcha = inject(CaptchaService).start();
    inject(DestroyRef).onDestroy(() => captcha.stop());
  }

  /** Does what the main button is there for. */
  async run(work: () => Promise<void>): Promise<void> {
    if (this.isBlocked()) return;
    this.isOwn.set(true);
    try {
      await this.loading.during(work);
    } finally {
      this.isOwn.set(false);
    }
  }
}
