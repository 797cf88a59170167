import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedModule } from '@shared/shared.module';
import { AuthComponentsModule } from '../../../auth-components.module';
import { SuccessPage } from './success.page';

@NgModule({
  declarations: [SuccessPage],
  imports: [SharedModule, AuthComponentsModule, RouterModule.forChild([{ path: '', component: SuccessPage }])],
})
export class SuccessPageModule {}
