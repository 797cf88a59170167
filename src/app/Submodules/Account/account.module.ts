import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { LoadingService } from '@shared/services/loading/loading.service';
import { ModalPqrsComponent } from './components/modal-pqrs/modal-pqrs.component';
import { AccountPage } from './pages/account/account.page';

const routes: Routes = [{ path: '', component: AccountPage }];

/** The section of the client's own data. */
@NgModule({
  declarations: [AccountPage, ModalPqrsComponent],
  imports: [CommonsModule, RouterModule.forChild(routes)],
  providers: [LoadingService],
})
export class AccountPageModule {}
