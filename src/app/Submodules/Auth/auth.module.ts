import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { LoadingService } from '@shared/services/loading/loading.service';
import { LoginPageModule } from './pages/login/login.module';
import { startAnew, staySignedIn } from './sign-in.guards';

const pending = () => import('./pages/pending/pending.module').then((m) => m.AuthPendingModule);

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'login' },
  { path: 'login', loadChildren: () => LoginPageModule },
  {
    path: 'register',
    canActivate: [startAnew],
    loadChildren: pending,
    data: { title: 'auth.REGISTER.step1.title' },
  },
  {
    path: 'change-password',
    canActivate: [startAnew],
    loadChildren: pending,
    data: { title: 'auth.CHANGEOFPASSWORD.TITLE' },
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
