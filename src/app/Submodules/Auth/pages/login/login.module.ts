import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../auth-components.module';
import { codeAwaited, startAnew } from '../../sign-in.guards';
import { LoginPage } from './login.page';

const routes: Routes = [
  {
    path: '',
    component: LoginPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'document' },
      {
        path: 'document',
        canActivate: [startAnew],
        loadChildren: () =>
          import('./steps/document-password/document-password.module').then((m) => m.DocumentPasswordPageModule),
      },
      {
        path: 'two-factor',
        canActivate: [codeAwaited],
        loadChildren: () => import('./steps/two-factor/two-factor.module').then((m) => m.TwoFactorPageModule),
      },
    ],
  },
];

@NgModule({ declarations: [LoginPage], imports: [BasicsModule, AuthComponentsModule, RouterModule.forChild(routes)] })
export class LoginPageModule {}
