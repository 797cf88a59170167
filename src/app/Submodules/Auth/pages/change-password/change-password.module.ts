import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../auth-components.module';
import { DocumentPage } from './document.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'document' },
  { path: 'document', component: DocumentPage },
];

/** The way back in for a client who has forgotten the password. */
@NgModule({
  declarations: [DocumentPage],
  imports: [BasicsModule, AuthComponentsModule, RouterModule.forChild(routes)],
})
export class ChangePasswordPageModule {}
