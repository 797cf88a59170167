import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { hasDialog, refusalCode, statusOf } from '@shared/services/http/http-custom.service';
import { RegisterService } from '@shared/services/register/register.service';
import { constants } from '@shared/utils/config/constants';
import {
  LoginRestriction,
  restrictionOf,
  RestrictionTexts,
} from '../../../../components/qor-auth-footer/login-restriction';
import { DocumentEntry } from '../../../../document-entry';

const REFUSED: RestrictionTexts = {
  title: 'auth.REGISTER.step1.modal_error.title',
  subtitle: 'auth.REGISTER.step1.modal_error.subtitle',
};

/** The first step of the registration: document and terms. */
@Component({
  selector: 'app-document',
  standalone: false,
  templateUrl: './document.page.html',
})
export class DocumentPage extends DocumentEntry {
  private readonly register = inject(RegisterService);

  private readonly termschecked = signal(false);
  /** The bank doesn't register this document: the client has to change something first. */
  private readonly isRefused = linkedSignal({
    source: () => [this.entry(), this.termschecked()],
    computation: () => false,
  });
  protected readonly isLoginRestriction = signal<LoginRestriction | undefined>(undefined);
  protected readonly isDisabledContinue = computed(
    () => this.isDisabledBtn() || !this.termschecked() || this.isRefused(),
  );

  constructor() {
    super();
    this.register.start();
  }

  protected onCheck(termschecked: boolean): void {
    this.termschecked.set(termschecked);
    this.lookForNumber();
  }

  /** Another type empties the number: nobody is told of it before they could type. */
  protected onTypeChanged(): void {
    this.isNextFilled.set(false);
  }

  protected onLeaveField(): void {
    if (this.form.controls.documentNumber.touched) this.lookForNumber();
  }

  private lookForNumber(): void {
    this.isNextFilled.set(this.termschecked() && !!this.form.idType);
  }

  protected async onContinue(): Promise<void> {
    if (this.isDisabledContinue()) return;
    this.hasFailed.set(false);
    await this.sending.run(async () => {
      const { idNumber, idType } = this.form;
      const refusal = await this.register.getCodeOtpPhoneNumber({ idNumber, idType, isAcceptTermsAndConditions: true });
      if (refusal) this.onError(refusal.failure);
      else await this.router.navigateByUrl(constants.endpoints.auth.register.verificationCode);
    });
  }

  private onError(failure: unknown): void {
    if (hasDialog(failure)) return;
    if (statusOf(failure) === undefined) {
      this.hasFailed.set(true);
      return;
    }
    this.isRefused.set(true);
    this.isLoginRestriction.set(
      restrictionOf(refusalCode(failure), REFUSED) ?? { ...REFUSED, isRestrictionBiometric: false },
    );
  }
}
