import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { AuthModalRestriction } from './auth-modal-restriction/auth-modal-restriction.component';
import {
  AccountOptionComponent,
  ChangeAccountModalComponent,
} from './change-account-modal/change-account-modal.component';
import { GenericModalComponent } from './generic-modal/generic-modal.component';
import { ModalCancelTransferComponent } from './modal-cancel-transfer/modal-cancel-transfer.component';
import { ModalConditionsComponent } from './modal-conditions/modal-conditions.component';
import { ModalConfigurateBiometricAccessComponent } from './modal-configurate-biometric-access/modal-configurate-biometric-access.component';
import { ModalDownloadExtractsComponent } from './modal-download-extracts/modal-download-extracts.component';
import { ModalErrorGenericComponent } from './modal-error-generic/modal-error-generic.component';
import { ModalErrorProductsComponent } from './modal-error-products/modal-error-products.component';
import { ModalGenericComponent } from './modal-generic/modal-generic.component';
import { ModalInscriptionComponent } from './modal-inscription/modal-inscription.component';
import { ModalLockedComponent } from './modal-locked/modal-locked.component';
import { ModalP2pComponent } from './modal-p2p/modal-p2p.component';
import { ModalPendingComponent } from './modal-pending/modal-pending.component';
import { ModalResultExtractsComponent } from './modal-result-extracts/modal-result-extracts.component';
import { ModalServiceFailedLoginComponent } from './modal-service-failed-login/modal-service-failed-login.component';
import { ModalTransactionLockedComponent } from './modal-transaction-locked/modal-transaction-locked.component';
import { ModalTransferInfoComponent } from './modal-transfer-info/modal-transfer-info.component';
import { ModalTransferPendingComponent } from './modal-transfer-pending/modal-transfer-pending.component';
import { ModalTransfersSliderComponent } from './modal-transfers-slider/modal-transfers-slider.component';

/** The dialogs that `ModalService` opens from any section. */
@NgModule({
  declarations: [
    AccountOptionComponent,
    AuthModalRestriction,
    ChangeAccountModalComponent,
    GenericModalComponent,
    ModalCancelTransferComponent,
    ModalConditionsComponent,
    ModalConfigurateBiometricAccessComponent,
    ModalDownloadExtractsComponent,
    ModalErrorGenericComponent,
    ModalErrorProductsComponent,
    ModalGenericComponent,
    ModalInscriptionComponent,
    ModalLockedComponent,
    ModalP2pComponent,
    ModalPendingComponent,
    ModalResultExtractsComponent,
    ModalServiceFailedLoginComponent,
    ModalTransactionLockedComponent,
    ModalTransferInfoComponent,
    ModalTransferPendingComponent,
    ModalTransfersSliderComponent,
  ],
  imports: [BasicsModule],
  exports: [AuthModalRestriction, ModalDownloadExtractsComponent],
})
export class DialogsModule {}
