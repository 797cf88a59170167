import { DestroyRef, Directive, inject, OnInit, signal } from '@angular/core';
import { failureOf, isTold, statusOf } from '@shared/services/http/http-custom.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';

/**
 * Base of the steps that first ask the bank for lists. A list that doesn't come opens the retry dialog, unless the client
 * has been told already, and leaves the error block: `<app-flow-step [retry]="hasFailed() && getData">`.
 */
@Directive()
export abstract class StepPage implements OnInit {
  protected readonly dialogs = inject(ContributionsModalsService);
  protected readonly loading = inject(LoadingService);
  protected readonly texts = inject(TranslateCustomService);
  private readonly left = new Promise<never[]>((resolve) => inject(DestroyRef).onDestroy(() => resolve([])));

  readonly hasFailed = signal(false);
  /** The language key of what the retry dialog says. */
  protected readonly errorText: string = 'transactions.fic.labels.funds.ERROR_SYSTEM';

  /** Asks for the lists that the page still lacks, and gives the answers that it can't use. */
  protected abstract load(): Promise<unknown[]>;

  ngOnInit(): void {
    void this.getData();
  }

  /** Loads the page. The retry dialog and the error block come here again. */
  readonly getData = async (): Promise<void> => {
    this.hasFailed.set(false);
    const useless = await this.loading
      .during(() => Promise.race([this.load(), this.left]))
      .catch((error: unknown) => {
        console.error('A step could not be loaded.', error);
        return [error];
      });
    if (useless.length === 0) return;
    this.hasFailed.set(true);
    if (useless.every(isUntold)) {
      await this.dialogs.displayModalByErrorService(this.texts.instant(this.errorText), this.getData);
    }
  };

  /** For a tap that got no useful answer: offers to repeat it, unless the client has been told already. */
  protected async offerRetry(answer: unknown, repeat: () => unknown): Promise<void> {
    if (isTold(answer)) return;
    await this.dialogs.displayModalByErrorService(this.texts.instant(this.errorText), repeat);
  }
}

/** Whether nobody has told the client of this failure: no dialog of the request layer, and no refusal of access. */
const isUntold = (answer: unknown) => !isTold(answer) && statusOf(failureOf(answer)) !== 403;
