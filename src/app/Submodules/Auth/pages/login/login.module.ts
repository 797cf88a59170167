import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../auth-components.module';
import { LoginPage } from './login.page';

const routes: Routes = [
  {
    path: '',
    component: LoginPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'document' },
      {
        path: 'document',
        loadChildren: () =>
          import('./steps/document-password/document-password.module').then((m) => m.DocumentPasswordPageModule),
      },
      {
        path: 'two-factor',
        loadChildren: () => import('./steps/two-factor/two-factor.module').then((m) => m.TwoFactorPageModule),
      },
    ],
  },
];

@NgModule({ declarations: [LoginPage], imports: [BasicsModule, AuthComponentsModule, RouterModule.forChild(routes)] })
export class LoginPageModule {}
