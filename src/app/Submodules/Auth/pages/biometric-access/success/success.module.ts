import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../../auth-components.module';
import { SuccessPage } from './success.page';

@NgModule({
  declarations: [SuccessPage],
  imports: [BasicsModule, AuthComponentsModule, RouterModule.forChild([{ path: '', component: SuccessPage }])],
})
export class SuccessPageModule {}
