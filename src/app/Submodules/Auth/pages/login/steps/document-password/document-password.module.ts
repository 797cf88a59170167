import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SignInModule } from '../../../../sign-in/sign-in.module';
import { DocumentPasswordPage } from './document-password.page';

@NgModule({
  declarations: [DocumentPasswordPage],
  imports: [SignInModule, RouterModule.forChild([{ path: '', component: DocumentPasswordPage }])],
})
export class DocumentPasswordPageModule {}
