/*
 * Declares the components of this folder in two Angular modules. The first holds dialogs and
 * exports nothing, so their selectors work only among themselves; the period list belongs there
 * because the templates of the two result dialogs use it. The second declares the widgets and
 * sheets and exports them all. A component that isn't standalone may be declared in one module
 * only, so a new one goes into one of the two lists, never both.
 */
import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { TransfersModule } from '../transfers/transfers.module';
import { ChargeWithFicComponent } from './charge-with-fic/charge-with-fic.component';
import {
  ModalDownloadComponent,
  ModalDownloadMasivosV2Component,
  ModalErrorDocumentsComponent,
} from './downloads/download-notices.component';
import {
  ModalDownloadExtractComponent,
  ModalDownloadMasivosComponent,
  PeriodListComponent,
} from './downloads/download-results.component';
import { FooterComponent, HeaderComponent } from './menu/brand';
import { MenuComponent, MenuItemComponent } from './menu/menu';
import { NavbarComponent, NavbarItemComponent } from './menu/navbar';
import { SelectComponent } from './menu/select.component';
import { ModalAddAmmountComponent } from './modal-add-ammount/modal-add-ammount.component';
import { ModalCertificationTransferComponent } from './modal-certification-transfer/modal-certification-transfer.component';
import { ModalConditionFundsComponent } from './modal-condition-funds/modal-condition-funds.component';
import { ModalConditionsCancelComponent } from './modal-conditions-cancel/modal-conditions-cancel.component';
import { ModalGenericTransaccionesComponent } from './modal-generic-transacciones/modal-generic-transacciones.component';
import { ModalServiceFailedComponent } from './modal-service-failed/modal-service-failed.component';
import { ModalTotpComponent } from './modal-totp/modal-totp.component';
import { ModalTransfersComponent } from './modal-transfers/modal-transfers.component';
import { ModalUserLockedComponent } from './modal-user-locked/modal-user-locked.component';
import { PaginationComponent } from './pagination/pagination.component';
import { PopinfoGenericComponent } from './popinfo-generic.component';

/** Dialogs that only uncalled members of `ModalService` open. */
@NgModule({
  declarations: [
    ModalConditionsCancelComponent,
    ModalDownloadComponent,
    ModalDownloadExtractComponent,
    ModalDownloadMasivosComponent,
    ModalDownloadMasivosV2Component,
    ModalErrorDocumentsComponent,
    ModalGenericTransaccionesComponent,
    ModalServiceFailedComponent,
    ModalTotpComponent,
    ModalUserLockedComponent,
    PeriodListComponent,
  ],
  imports: [BasicsModule],
})
export class DialogsUnopenedModule {}

/**
 * One array serves as declarations and as exports, so a component added here is at once usable in
 * modules that import WidgetsUnopenedModule. These templates use things that aren't declared here,
 * such as the translate and money pipes, app-transfer-sheet and app-dialog-card. TransfersModule
 * is the only import, so it has to export them, its own or passed on from elsewhere.
 */
const widgets = [
  ChargeWithFicComponent,
  FooterComponent,
  HeaderComponent,
  MenuComponent,
  MenuItemComponent,
  ModalAddAmmountComponent,
  ModalCertificationTransferComponent,
  ModalConditionFundsComponent,
  ModalTransfersComponent,
  NavbarComponent,
  NavbarItemComponent,
  PaginationComponent,
  PopinfoGenericComponent,
  SelectComponent,
];

/** Widgets and sheets that no page shows. */
@NgModule({ declarations: widgets, imports: [TransfersModule], exports: widgets })
export class WidgetsUnopenedModule {}
