import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { AlertComponent } from './components/alert/alert.component';
import { AuthInputCheckBoxComponent } from './components/auth-input-check-box/auth-input-check-box.component';
import { AuthLoadingComponent } from './components/auth-loading/auth-loading.component';
import { AuthModalActivatedBiometria } from './components/auth-modal-activated-biometria/auth-modal-activated-biometria.component';
import { AuthModalErrorBiometria } from './components/auth-modal-error-biometria/auth-modal-error-biometria.component';
import { AuthModalErrorTslPinning } from './components/auth-modal-error-tsl-pinning/auth-modal-error-tsl-pinning.component';
import { AuthModalGeneral } from './components/auth-modal-general/auth-modal-general.component';
import { AuthModalRestrictionChangePassword } from './components/auth-modal-restriction-change-password/auth-modal-restriction-change-password.component';
import { AuthModalTermsAndConditionsBiometria } from './components/auth-modal-terms-conditions-biometria/auth-modal-terms-conditions-biometria.component';
import { AuthModalUpdate } from './components/auth-modal-update/auth-modal-update.component';
import { ContinueComponent } from './components/continue/continue.component';
import { DocumentFieldsComponent } from './components/document-fields/document-fields.component';
import { QorAuthContainerComponent } from './components/qor-auth-container/qor-auth-container.component';
import { QorAuthFooterComponent } from './components/qor-auth-footer/qor-auth-footer.component';
import { QorAuthInputComponent } from './components/qor-auth-input/qor-auth-input.component';
import { QorAuthSelectComponent } from './components/qor-auth-select/qor-auth-select.component';

const widgets = [
  AlertComponent,
  AuthInputCheckBoxComponent,
  AuthLoadingComponent,
  AuthModalActivatedBiometria,
  AuthModalErrorBiometria,
  AuthModalErrorTslPinning,
  AuthModalGeneral,
  AuthModalRestrictionChangePassword,
  AuthModalTermsAndConditionsBiometria,
  AuthModalUpdate,
  ContinueComponent,
  DocumentFieldsComponent,
  QorAuthContainerComponent,
  QorAuthFooterComponent,
  QorAuthInputComponent,
  QorAuthSelectComponent,
];

/** The widgets and dialogs of the log-in page. They come with the app's own code: nothing else belongs here. */
@NgModule({ declarations: widgets, imports: [BasicsModule], exports: widgets })
export class LoginComponentsModule {}
