import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { LoginComponentsModule } from '../login-components.module';
import { SignInFieldsComponent } from './sign-in-fields.component';

/** What the templates of both log-in pages use. */
@NgModule({
  declarations: [SignInFieldsComponent],
  imports: [BasicsModule, LoginComponentsModule],
  exports: [BasicsModule, LoginComponentsModule, SignInFieldsComponent],
})
export class SignInModule {}
