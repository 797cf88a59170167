import type { Type } from '@angular/core';
import {
  ModalDownloadComponent,
  ModalDownloadMasivosV2Component,
  ModalErrorDocumentsComponent,
} from '@commons/components/dialogs/downloads/download-notices.component';
import {
  ModalDownloadExtractComponent,
  ModalDownloadMasivosComponent,
} from '@commons/components/dialogs/downloads/download-results.component';
import { ModalGenericTransaccionesComponent } from '@commons/components/dialogs/modal-generic-transacciones/modal-generic-transacciones.component';
import { ChargeWithFicComponent } from '@commons/components/transfers/charge-with-fic/charge-with-fic.component';
import { ModalAddAmmountComponent } from '@commons/components/transfers/modal-add-ammount/modal-add-ammount.component';
import { ModalCertificationTransferComponent } from '@commons/components/transfers/modal-certification-transfer/modal-certification-transfer.component';
import { ModalTransfersComponent } from '@commons/components/transfers/modal-transfers/modal-transfers.component';
import { PaginationComponent } from '@commons/components/transfers/pagination/pagination.component';
import {
  FpvChartLegendComponent,
  LegendItemAlternativeComponent,
  LegendItemComponent,
} from '../../src/app/Submodules/ConsolidatedPosition/components/legend/legend-items';

interface Unit {
  name: string;
  component: Type<unknown>;
  inputs: Record<string, unknown>;
}

const portfolio = { name: 'PORTAFOLIO CONSERVADOR', percentage: 12.3455, balance: 1234567.5 };

/** The widgets and dialogs that no page leads to, each with what it shows. */
export const units: Unit[] = [
  {
    name: 'Leyenda de un fondo',
    component: LegendItemComponent,
    inputs: {
      market: { fund: 'Liquidez', percentage: 7.5, totalAmount: 1500, producto: 'FONDO PENSIONES VOLUNTARIAS' },
      color: '#6919B9',
    },
  },
  {
    name: 'Leyenda de un portafolio',
    component: FpvChartLegendComponent,
    inputs: { account: portfolio, selectedMarket: portfolio, color: '#D22D4B' },
  },
  {
    name: 'Leyenda junto al anillo',
    component: LegendItemAlternativeComponent,
    inputs: { market: portfolio, color: '#F0642D' },
  },
  {
    name: 'Aviso de una transacción',
    component: ModalGenericTransaccionesComponent,
    inputs: {
      params: {
        message: 'Tiene una transacción en proceso',
        messageDescription: 'La cuenta tiene un retiro pendiente.',
        messageDescriptionSec: 'Puede continuar.',
        buttonOkData: { text: 'Aceptar' },
        buttonCancelData: { text: 'Cancelar' },
      },
    },
  },
  {
    name: 'Encargo de un fondo',
    component: ChargeWithFicComponent,
    inputs: {
      charge: { chargeNumber: '1100', withdrawalAvailableValue: 1500.5, balanceBlockPermanence: 0 },
      date: '2025-02-01',
    },
  },
  { name: 'Elección del producto', component: ModalTransfersComponent, inputs: { params: {} } },
  {
    name: 'Cuenta sin transacciones',
    component: ModalTransfersComponent,
    inputs: { params: { accountPa: true, statusUser: 'BLOQUEADO' } },
  },
  { name: 'Aporte sin certificar', component: ModalCertificationTransferComponent, inputs: {} },
  {
    name: 'Adición a un encargo',
    component: ModalAddAmmountComponent,
    inputs: { charges: [{ chargeNumber: '1100', withdrawalAvailableValue: 1500.5 }], minimum: 100 },
  },
  { name: 'Pasos de un aporte', component: PaginationComponent, inputs: { validate: 'fpv' } },
  { name: 'Descarga en curso', component: ModalDownloadComponent, inputs: {} },
  { name: 'Descarga enviada', component: ModalDownloadMasivosV2Component, inputs: {} },
  { name: 'Descarga sin respuesta', component: ModalErrorDocumentsComponent, inputs: {} },
  { name: 'Resultado de una descarga', component: ModalDownloadExtractComponent, inputs: {} },
  { name: 'Resultado de varias descargas', component: ModalDownloadMasivosComponent, inputs: {} },
];
