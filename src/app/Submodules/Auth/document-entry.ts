import { computed, Directive, inject, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { constants } from '@shared/utils/config/constants';
import { DocumentForm } from './components/document-fields/document-form';
import { Sending } from './sending';

/** What the pages that ask for the client's document alone have in common. */
@Directive()
export abstract class DocumentEntry {
  protected readonly router = inject(Router);
  protected readonly sending = new Sending();
  /** The client has gone on to what stands behind the document. */
  protected readonly isNextFilled = signal(false);
  protected readonly form = new DocumentForm(this.isNextFilled);
  protected readonly entry = toSignal(this.form.group.valueChanges);
  private readonly status = toSignal(this.form.group.statusChanges, { initialValue: this.form.group.status });

  protected readonly isErrorTSL = toSignal(inject(HandleErrorsService).getIsErrorTSL(), { requireSync: true });
  /** The bank could not be asked. The client may try again. */
  protected readonly hasFailed = linkedSignal({ source: this.entry, computation: () => false });
  protected readonly isDisabledBtn = computed(() => this.sending.isBlocked() || this.status() !== 'VALID');
  /** The key of what there is to say below the button. */
  protected readonly message = computed(() => {
    if (this.form.isIncomplete()) return 'auth.LOGIN.document_and_password.error.EMPTY_FIELDS';
    return this.hasFailed() ? 'auth.MESSAGE.errors.ERROR_GENERAL' : undefined;
  });

  protected readonly onBack = (): void => void this.router.navigateByUrl(constants.endpoints.auth.login.home);
}
