import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BasicsModule } from '@shared/basics.module';
import { AuthComponentsModule } from '../../../../auth-components.module';
import { TwoFactorPage } from './two-factor.page';

@NgModule({
  declarations: [TwoFactorPage],
  imports: [BasicsModule, AuthComponentsModule, RouterModule.forChild([{ path: '', component: TwoFactorPage }])],
})
export class TwoFactorPageModule {}
