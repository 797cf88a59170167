import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedModule } from '@shared/shared.module';
import { AuthComponentsModule } from '../../../../auth-components.module';
import { TwoFactorPage } from './two-factor.page';

@NgModule({
  declarations: [TwoFactorPage],
  imports: [SharedModule, AuthComponentsModule, RouterModule.forChild([{ path: '', component: TwoFactorPage }])],
})
export class TwoFactorPageModule {}
