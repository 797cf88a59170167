import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SignInModule } from '../../sign-in/sign-in.module';
import { LoginPage } from './login.page';

@NgModule({
  declarations: [LoginPage],
  imports: [SignInModule, RouterModule.forChild([{ path: '', component: LoginPage }])],
})
export class LoginPageModule {}
