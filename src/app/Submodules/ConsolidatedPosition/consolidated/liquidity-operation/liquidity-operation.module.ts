import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { ReposFundComponent } from '../../components/operations/repos-fund.component';
import { TtvsComponent, TtvsFundComponent } from '../../components/operations/ttvs.component';
import { LiquidityOperationPage } from './liquidity-operation.page';

@NgModule({
  declarations: [LiquidityOperationPage, ReposFundComponent, TtvsComponent, TtvsFundComponent],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: LiquidityOperationPage }])],
  exports: [ReposFundComponent],
})
export class LiquidityOperationPageModule {}
