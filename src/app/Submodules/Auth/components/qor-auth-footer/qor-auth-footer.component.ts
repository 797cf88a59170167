import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AuthService } from '@shared/services/auth/auth.service';
import { SignInSequence } from '@shared/services/auth/sign-in-sequence';
import { LoginSession, SignInOutcome } from '@shared/services/auth/sign-in';
import { BiometricAccessService } from '@shared/services/biometric-access/biometric-access.service';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { hasDialog, refusalCode } from '@shared/services/http/http-custom.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { ReaderLocked } from '@shared/services/platform/platform';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import { BiometricStatus } from '../auth-modal-activated-biometria/auth-modal-activated-biometria.component';
import { LoginRestriction, restrictionOf } from './login-restriction';

const { endpoints } = constants;

/** Longest wait for the reader before the other links come without it, in ms. */
const PATIENCE = 3000;

/** The links below the log-in form, and the whole biometric log-in behind its button. */
@Component({
  selector: 'app-qor-auth-footer',
  standalone: false,
  templateUrl: './qor-auth-footer.component.html',
  styleUrl: './qor-auth-footer.component.scss',
})
export class QorAuthFooterComponent {
  private readonly router = inject(Router);
  private readonly auth = inject(AuthService);
  private readonly sequence = inject(SignInSequence);
  private readonly biometrics = inject(BiometricAccessService);
  private readonly errors = inject(HandleErrorsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly utils = inject(UtilsService);

  /** Runs when the client has forgotten the password. */
  readonly onRestrictionChangePassword = input<() => unknown>();
  readonly isErrorActiveSesion = output<boolean>();
  readonly isErrorGeneral = output<boolean>();
  /** The reader has seen too many tries. */
  readonly isErrorReader = output<boolean>();

  private readonly view = inject(DestroyRef);
  private isBusy = false;
  /** The log-in that was open when the client turned to the finger: its terms may still wait. */
  private attempt?: LoginSession;
  protected readonly icons = constants.images.auth;
  protected readonly biometrictStatus = signal<BiometricStatus>({
    isAvailable: false,
    isConfigured: false,
    isPermissionGranted: false,
  });
  /** Until then nothing stands where the biometric button may come: it would move under a finger. */
  protected readonly isReaderKnown = signal(false);
  protected readonly isOpenModalBiometria = signal(false);
  protected readonly isModalErrorBiometria = signal(false);
  protected readonly isModalTermsAndConditionsBiometria = signal(false);
  protected readonly isLoginRestriction = signal<LoginRestriction | undefined>(undefined);

  constructor() {
    void this.setBiometricStatus();
    setTimeout(() => this.isReaderKnown.set(true), PATIENCE);
  }

  protected onRegister(): void {
    if (!this.errors.isConnectionUnsafe) void this.router.navigateByUrl(endpoints.auth.register.home);
  }

  protected onContact(): void {
    this.utils.mailTo();
  }

  /** The biometric button. Two quick taps are one. */
  protected async validateBiometricAccess(): Promise<void> {
    if (this.isBusy || this.loading.isWorking()) return;
    this.isBusy = true;
    this.attempt = this.auth.getUserDataSession();
    try {
      await this.openBiometricAccess();
    } finally {
      this.isBusy = false;
    }
  }

  /** Leads to the permission, to the log-in, or to the offer to set it up. */
  private async openBiometricAccess(): Promise<void> {
    // The client may come back from the device's settings.
    await this.setBiometricStatus();
    if (this.hasGoneOn()) return;
    const { isAvailable, isPermissionGranted, isConfigured, type } = this.biometrictStatus();
    if (!isAvailable) this.isErrorGeneral.emit(true);
    else if (!isPermissionGranted) await this.modals.openConfigurateBiometricAccess(type);
    else if (isConfigured) await this.biometricLogin();
    else this.isOpenModalBiometria.set(true);
  }

  protected onContinue(): void {
    this.isOpenModalBiometria.set(false);
    void this.auth.openStep(endpoints.auth.biometric_access.login);
  }

  /** The stored credentials are out of date: they go, and the client sets new ones up. */
  protected async onContinueModalError(): Promise<void> {
    this.isModalErrorBiometria.set(false);
    this.attempt = this.auth.getUserDataSession();
    const isGone = await this.biometrics.deactivateBiometricAccesPrint();
    if (this.hasGoneOn()) return;
    if (isGone) await this.auth.openStep(endpoints.auth.biometric_access.login);
    else this.isErrorGeneral.emit(true);
  }

  protected async onContinueModalTermsAndConditions(): Promise<void> {
    this.isModalTermsAndConditionsBiometria.set(false);
    await this.whileLoading(() => this.sequence.accept());
  }

  /** Without the new terms there is no log-in: the attempt ends, and the form is there for the next one. */
  protected onDeclineTerms(): void {
    this.isModalTermsAndConditionsBiometria.set(false);
    this.auth.endAttempt();
  }

  private async setBiometricStatus(): Promise<void> {
    const isAvailable = await this.biometrics.isAvailableInDevice();
    this.biometrictStatus.set({
      isAvailable,
      isConfigured: isAvailable && (await this.biometrics.isConfiguratedInDevice()),
      isPermissionGranted: isAvailable && this.biometrics.getPermissionGranted(),
      type: this.biometrics.getBiometricType(),
    });
    this.isReaderKnown.set(true);
  }

  private async biometricLogin(): Promise<void> {
    this.isErrorActiveSesion.emit(false);
    this.isErrorReader.emit(false);
    if (this.errors.isConnectionUnsafe) return;
    try {
      await this.biometrics.showBiometricAccessNativePopUp();
    } catch (error) {
      // Otherwise the client has changed their mind, or is somebody else.
      if (error instanceof ReaderLocked && !this.hasGoneOn()) this.isErrorReader.emit(true);
      return;
    }
    // New terms that the bank did not record are open for another try.
    if (this.auth.typeLogin === 'Biometria' && this.auth.getUserDataSession()?.terms) {
      this.isModalTermsAndConditionsBiometria.set(true);
      return;
    }
    const credentials = await this.biometrics.getUserCredentials();
    if (this.hasGoneOn()) return;
    if (!credentials) {
      // Something is stored that the phone can't read any more: the client sets it up again.
      this.isOpenModalBiometria.set(true);
      return;
    }
    const { userInfo: username, password } = credentials;
    void this.whileLoading(() => this.sequence.start({ username, password }, { typeLogin: 'Biometria' }));
  }

  /** A phone can take its time. Whoever has signed in with the password meanwhile, or left, hears no more of the finger. */
  private hasGoneOn(): boolean {
    return this.view.destroyed || this.loading.isWorking() || this.auth.getUserDataSession() !== this.attempt;
  }

  private async whileLoading(step: () => Promise<SignInOutcome>): Promise<void> {
    if (this.loading.isWorking()) return;
    await this.loading.during(async () => this.onOutcome(await step()));
  }

  private async onOutcome(outcome: SignInOutcome): Promise<void> {
    if (outcome.kind === 'signed-in') {
      if (!(await this.auth.otherLogin(outcome, this.loading))) this.isErrorGeneral.emit(true);
    } else if (outcome.kind === 'second-factor') {
      await this.auth.openStep(endpoints.auth.login.two_factor);
    } else if (outcome.kind === 'terms') {
      this.isModalTermsAndConditionsBiometria.set(true);
    } else if (outcome.kind === 'failed') {
      this.onErrorLogin(outcome.failure);
    }
  }

  private onErrorLogin(failure: unknown): void {
    if (hasDialog(failure)) return;
    const code = refusalCode(failure);
    const restriction = restrictionOf(code);
    if (restriction) this.isLoginRestriction.set(restriction);
    else if (code === 'QOR00054') this.isErrorActiveSesion.emit(true);
    else if (code && this.utils.messageCodeError.includes(code)) this.isModalErrorBiometria.set(true);
    else this.isErrorGeneral.emit(true);
  }
}
