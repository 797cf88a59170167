import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { ReposFundComponent } from '../../components/fic/repos-fund/repos-fund.component';
import { FicChargesPage } from './fic-charges.page';

@NgModule({
  declarations: [FicChargesPage, ReposFundComponent],
  imports: [CommonsModule, RouterModule.forChild([{ path: '', component: FicChargesPage }])],
})
export class FicChargesPageModule {}
