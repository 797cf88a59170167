import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AuthComponentsModule } from '../../../auth-components.module';
import { SignInModule } from '../../../sign-in/sign-in.module';
import { LoginPage } from './login.page';

@NgModule({
  declarations: [LoginPage],
  imports: [SignInModule, AuthComponentsModule, RouterModule.forChild([{ path: '', component: LoginPage }])],
})
export class LoginPageModule {}
