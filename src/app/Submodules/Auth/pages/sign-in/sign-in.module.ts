import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../auth-components.module';
import { SignInFieldsComponent } from './sign-in-fields.component';

/** What the templates of both log-in pages use. */
@NgModule({
  declarations: [SignInFieldsComponent],
  imports: [BasicsModule, AuthComponentsModule],
  exports: [BasicsModule, AuthComponentsModule, SignInFieldsComponent],
})
export class SignInModule {}
