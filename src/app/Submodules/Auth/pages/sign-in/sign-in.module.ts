import { NgModule } from '@angular/core';
import { SharedModule } from '@shared/shared.module';
import { AuthComponentsModule } from '../../auth-components.module';
import { SignInFieldsComponent } from './sign-in-fields.component';

/** What the templates of both log-in pages use. */
@NgModule({
  declarations: [SignInFieldsComponent],
  imports: [SharedModule, AuthComponentsModule],
  exports: [SharedModule, AuthComponentsModule, SignInFieldsComponent],
})
export class SignInModule {}
