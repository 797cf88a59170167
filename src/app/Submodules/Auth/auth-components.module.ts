import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { AuthModalLastAttempt } from './components/auth-modal-last-attempt/auth-modal-last-attempt.component';
import { AuthStepsComponent } from './components/auth-steps/auth-steps.component';
import { CodeInputComponent } from './components/code-input/code-input.component';
import { HelpButtonComponent, HelpPanelComponent } from './components/help/help';
import { RadioOptionComponent } from './components/radio-option/radio-option.component';
import { SuccessComponent } from './components/success/success.component';
import { LoginComponentsModule } from './login-components.module';

const widgets = [
  AuthModalLastAttempt,
  AuthStepsComponent,
  CodeInputComponent,
  HelpButtonComponent,
  HelpPanelComponent,
  RadioOptionComponent,
  SuccessComponent,
];

/** The widgets and dialogs of the sign-in screens. */
@NgModule({
  declarations: widgets,
  imports: [BasicsModule, LoginComponentsModule],
  exports: [...widgets, LoginComponentsModule],
})
export class AuthComponentsModule {}
