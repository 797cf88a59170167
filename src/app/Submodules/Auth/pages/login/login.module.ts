import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { LoginComponentsModule } from '../../login-components.module';
import { codeAwaited, startAnew } from '../../sign-in.guards';
import { LoginPage } from './login.page';
import { DocumentPasswordPageModule } from './steps/document-password/document-password.module';

const routes: Routes = [
  {
    path: '',
    component: LoginPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'document' },
      {
        path: 'document',
        canActivate: [startAnew],
        loadChildren: () => DocumentPasswordPageModule,
      },
      {
        path: 'two-factor',
        canActivate: [codeAwaited],
        loadChildren: () => import('./steps/two-factor/two-factor.module').then((m) => m.TwoFactorPageModule),
      },
    ],
  },
];

@NgModule({ declarations: [LoginPage], imports: [BasicsModule, LoginComponentsModule, RouterModule.forChild(routes)] })
export class LoginPageModule {}
