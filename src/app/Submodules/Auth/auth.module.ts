import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { LoadingService } from '@shared/services/loading/loading.service';
import { LoginPageModule } from './pages/login/login.module';
import { resetAllowed, startAnew, staySignedIn } from './sign-in.guards';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'login' },
  { path: 'login', loadChildren: () => LoginPageModule },
  { path: 'password', redirectTo: 'login' },
  {
    path: 'register',
    canActivate: [startAnew],
    loadChildren: () => import('./pages/register/register.module').then((m) => m.RegisterPageModule),
  },
  {
    path: 'change-password',
    canActivate: [startAnew, resetAllowed],
    loadChildren: () =>
      import('./pages/change-password/change-password.module').then((m) => m.ChangePasswordPageModule),
  },
  {
    path: 'biometric-access',
    loadChildren: () =>
      import('./pages/biometric-access/biometric-access.module').then((m) => m.BiometricAccessPageModule),
  },
];

/** The section that a visitor sees before a session exists. */
@NgModule({
  imports: [RouterModule.forChild([{ path: '', canActivateChild: [staySignedIn], children: routes }])],
  providers: [LoadingService],
})
export class AuthModule {}
