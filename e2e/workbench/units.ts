import { signal, type Type } from '@angular/core';
import {
  ModalDownloadComponent,
  ModalDownloadMasivosV2Component,
  ModalErrorDocumentsComponent,
} from '@commons/components/unopened/downloads/download-notices.component';
import {
  ModalDownloadExtractComponent,
  ModalDownloadMasivosComponent,
} from '@commons/components/unopened/downloads/download-results.component';
import { GenericModalComponent } from '@commons/components/dialogs/generic-modal/generic-modal.component';
import { ModalConditionsCancelComponent } from '@commons/components/unopened/modal-conditions-cancel/modal-conditions-cancel.component';
import { ModalGenericTransaccionesComponent } from '@commons/components/unopened/modal-generic-transacciones/modal-generic-transacciones.component';
import { ModalServiceFailedComponent } from '@commons/components/unopened/modal-service-failed/modal-service-failed.component';
import { ModalTotpComponent } from '@commons/components/unopened/modal-totp/modal-totp.component';
import { ModalTransfersSliderComponent } from '@commons/components/dialogs/modal-transfers-slider/modal-transfers-slider.component';
import { ModalUserLockedComponent } from '@commons/components/unopened/modal-user-locked/modal-user-locked.component';
import { PopinfoGenericComponent } from '@commons/components/unopened/popinfo-generic.component';
import { FooterComponent } from '@commons/components/unopened/menu/brand';
import { MenuItemComponent } from '@commons/components/unopened/menu/menu';
import { NavbarComponent } from '@commons/components/unopened/menu/navbar';
import { SelectComponent } from '@commons/components/unopened/menu/select.component';
import { ChargeWithFicComponent } from '@commons/components/unopened/charge-with-fic/charge-with-fic.component';
import { FundOpeningComponent } from '@commons/components/transfers/fund-opening/fund-opening.component';
import { ModalConditionFundsComponent } from '@commons/components/unopened/modal-condition-funds/modal-condition-funds.component';
import { ModalAddAmmountComponent } from '@commons/components/unopened/modal-add-ammount/modal-add-ammount.component';
import { ModalCertificationTransferComponent } from '@commons/components/unopened/modal-certification-transfer/modal-certification-transfer.component';
import { ModalTransfersComponent } from '@commons/components/unopened/modal-transfers/modal-transfers.component';
import { PaginationComponent } from '@commons/components/unopened/pagination/pagination.component';
import { DisclaimerCausalComponent } from '@shared/components/unopened/disclaimer-causal/disclaimer-causal.component';
import { QorStepsComponent } from '@shared/components/unopened/qor-steps/qor-steps.component';
import type { MenuEntry } from '@shared/services/unopened/menu/menu.service';
import { images } from '@shared/utils/config/images';
import { LegendItemAlternativeComponent } from '../../src/app/Submodules/ConsolidatedPosition/components/legend/legend-item-alternative.component';
import {
  FpvChartLegendComponent,
  LegendItemComponent,
} from '../../src/app/Submodules/ConsolidatedPosition/unopened/legend-items';

import { ExtracSuccesModalComponent } from '../../src/app/Submodules/Account/unopened/extract-succes-modal/extract-succes-modal.component';
import {
  CashWarrantyTitle,
  WarrantyTitlesComponent,
} from '../../src/app/Submodules/ConsolidatedPosition/unopened/warranty-titles.component';
import { ChargesModalComponent } from '../../src/app/Submodules/ConsolidatedPosition/unopened/charges/charges.component';
import { AlternativeDonutChartComponent } from '../../src/app/Submodules/ConsolidatedPosition/components/fpv/alternative/alternative-donut-chart.component';
import { AlternativeComponent } from '../../src/app/Submodules/ConsolidatedPosition/unopened/alternative.component';
import { ReposComponent } from '../../src/app/Submodules/ConsolidatedPosition/unopened/repos.component';
import {
  FicChargeComponent,
  FicItemComponent,
  FicsChargeListComponent,
} from '../../src/app/Submodules/Movements/unopened/fund-cards/fund-cards';
import { FicItemComponent as PensionItemComponent } from '../../src/app/Submodules/Movements/unopened/pension-cards';
import { SourceFundWithComponent } from '../../src/app/Submodules/Transactions/unopened/source-fund-with.component';
import { SummaryTransfersComponent } from '../../src/app/Submodules/Transactions/pages/fic-transfers/summary-transfers.component';
import { FpvCertificationComponent } from '../../src/app/Submodules/Transactions/unopened/certification/fpv-certification.component';
import { FvpCertificationStepComponent } from '../../src/app/Submodules/Transactions/unopened/certification/fvp-certification-step.component';
import * as rows from '../../src/app/Submodules/Movements/unopened/rows';

interface Unit {
  name: string;
  component: Type<unknown>;
  inputs: Record<string, unknown>;
}

const menuEntry = (title: string, url: string): MenuEntry => ({ title, codeTitle: '', url, active: signal(true) });
const portfolio = { name: 'PORTAFOLIO CONSERVADOR', percentage: 62.3455, balance: 1234567.5 };
const portfolios = [portfolio, { name: 'DINÁMICO', percentage: 37.6545, balance: 745639.25 }];
const account = {
  balance: 1980206.75,
  totalBalanceExemptPesos: 1000000,
  totalBalanceWithRentContPesos: 480206.75,
  totalBalanceWithOutRentContPesos: 500000,
  levelRetentionBalance: 33614.47,
};
const charge = {
  chargeId: 1001,
  additionsTotal: 1500,
  withdrawalsTotal: -250.5,
  periodPerformance: 0,
  periodRetefuente: 0,
  movementsCharges: Array.from({ length: 11 }, (_, day) => ({
    date: `2026-03-${day + 10}`,
    transaction: 'Retiro',
    detail: 'Cuenta de ahorros',
    value: -1500,
    unitValue: 11234.5,
    unitsNumber: 0.1234567,
  })),
};
const newFund = {
  fundName: 'FONDO AHORRO PLUS',
  vchPortfolioCode: 'KTR-TAVELMOR',
  minimumAmount: 200000,
  profitabilityLastYear: '7.5 %',
  profitabilityLastMonth: '6.1 %',
  risk: 'Conservador',
  unitValue: 11234.5,
  fundValue: 1234567890,
};
const fund = { fundName: 'Liquidez', charges: [charge] };
const warranty: CashWarrantyTitle = { nemotecnico: 'EFECTIVO', valor: 2500.5 };
/** What the rows of all markets read. */
const movement = {
  fecha: '2026-03-01',
  fechaLiquidacion: '2026-03-01',
  fechaNegociacion: '2026-03-01',
  fechaOperacion: '2026-03-01',
  contrato: 'TRMH26',
  detalle: 'Abono de intereses',
  nemotecnico: 'TFIT',
  tipo: 'Compra',
  tipoOperacion: 'Compra',
  liquidacion_Diaria: 1500,
  totalOperacion: 1500,
  valorNeto: -1500,
};
const repo = { mnemonic: 'TFIT', operationType: 'Repo Pasivo', quantity: 10, finalValue: 1500, warrantyValue: 1000.5 };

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
  { name: 'Pie de página', component: FooterComponent, inputs: {} },
  { name: 'Fila del menú', component: MenuItemComponent, inputs: { item: menuEntry('Documentos', '/documents') } },
  {
    name: 'Menú en una barra',
    component: NavbarComponent,
    inputs: {
      menuItems: [menuEntry('Mi portafolio', '/consolidated/position'), menuEntry('Documentos', '/documents')],
    },
  },
  { name: 'Elección de un fondo', component: SelectComponent, inputs: {} },
  { name: 'Dispositivo de uso frecuente', component: PopinfoGenericComponent, inputs: {} },
  { name: 'Solicitud bloqueada', component: DisclaimerCausalComponent, inputs: {} },
  { name: 'Pasos de un trámite', component: QorStepsComponent, inputs: { steps: 4, current: 2, title: 'Sus datos' } },
  {
    name: 'Aviso con tres botones',
    component: GenericModalComponent,
    inputs: {
      params: {
        message: 'general.modalExpiredSession.TITLE',
        buttonOkData: { text: 'Salir' },
        buttonCancelData: { text: 'general.config.labels.CANCEL' },
        buttonAccept: { text: 'general.config.labels.ACCEPT', class: 'accept' },
      },
    },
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
  { name: 'Servicios con fallas', component: ModalServiceFailedComponent, inputs: {} },
  { name: 'Códigos con fallas', component: ModalTotpComponent, inputs: { params: { iconSrc: images.infoTwo } } },
  { name: 'Ingreso bloqueado', component: ModalUserLockedComponent, inputs: {} },
  { name: 'Términos y condiciones', component: ModalConditionsCancelComponent, inputs: {} },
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
  { name: 'Transacciones bloqueadas', component: ModalTransfersSliderComponent, inputs: { params: 'Aporte' } },
  { name: 'Retención de los aportes', component: FpvCertificationComponent, inputs: {} },
  { name: 'Origen de los aportes', component: FvpCertificationStepComponent, inputs: {} },
  { name: 'Aporte sin certificar', component: ModalCertificationTransferComponent, inputs: {} },
  {
    name: 'Adición a un encargo',
    component: ModalAddAmmountComponent,
    inputs: { charges: [{ chargeNumber: '1100', withdrawalAvailableValue: 1500.5 }], minimum: 100 },
  },
  {
    name: 'Fondo que se puede abrir',
    component: FundOpeningComponent,
    inputs: { fund: newFund, isOpen: true },
  },
  {
    name: 'Reglamento de un fondo',
    component: ModalConditionFundsComponent,
    inputs: {
      params: {
        message: '¿Acepta el reglamento del fondo?',
        messageDescription: 'Para ver el reglamento del fondo, haga clic aquí.',
        messageDescriptionSec: 'about:blank',
        buttonOkData: { text: 'Acepto' },
        buttonCancelData: { text: 'Volver' },
      },
    },
  },
  {
    name: 'Fondo de origen',
    component: SourceFundWithComponent,
    inputs: {
      fund: {
        fund: 'LIQUIDEZ',
        totalWithdrawalAvailable: 2500,
        profitabilityFICS: { last30Days: 7.5 },
        chargeFICS: [
          { chargeNumber: '1100', withdrawalAvailableValue: 1500, cancellationAvailableValue: 1500 },
          { chargeNumber: '1101', withdrawalAvailableValue: 1000, cancellationAvailableValue: 1000 },
        ],
      },
      isOpenCard: true,
    },
  },
  {
    name: 'Resumen de un traslado',
    component: SummaryTransfersComponent,
    inputs: { target: newFund, amount: 1500.5, isReady: true, isEditable: true, onContinue: () => undefined },
  },
  { name: 'Pasos de un aporte', component: PaginationComponent, inputs: { validate: 'fpv' } },
  { name: 'Descarga en curso', component: ModalDownloadComponent, inputs: {} },
  { name: 'Descarga enviada', component: ModalDownloadMasivosV2Component, inputs: {} },
  { name: 'Descarga sin respuesta', component: ModalErrorDocumentsComponent, inputs: {} },
  { name: 'Resultado de una descarga', component: ModalDownloadExtractComponent, inputs: {} },
  { name: 'Resultado de varias descargas', component: ModalDownloadMasivosComponent, inputs: {} },
  { name: 'Descarga iniciada', component: ExtracSuccesModalComponent, inputs: {} },
  {
    name: 'Encargos de un fondo',
    component: ChargesModalComponent,
    inputs: { params: { fund: 'Liquidez', totalAmount: 1500 } },
  },
  { name: 'Garantías en efectivo', component: WarrantyTitlesComponent, inputs: { dataWarranties: [warranty] } },
  { name: 'Repos', component: ReposComponent, inputs: { dataRepos: [repo, { ...repo, mnemonic: 'TUVT' }] } },
  {
    name: 'Producto de pensión',
    component: AlternativeComponent,
    inputs: { alternative: { product: 'Portafolios Abiertos', balance: 1500, percentage: 3 } },
  },
  {
    name: 'Portafolios de una cuenta',
    component: AlternativeDonutChartComponent,
    inputs: { markets: portfolios, accounts: account, dataDate: new Date() },
  },
  { name: 'Encargo', component: FicChargeComponent, inputs: { charge, fund } },
  {
    name: 'Movimientos de un encargo',
    component: FicsChargeListComponent,
    inputs: { movements: charge.movementsCharges },
  },
  { name: 'Fondo con movimientos', component: FicItemComponent, inputs: { fund } },
  { name: 'Fondo entre las pensiones', component: PensionItemComponent, inputs: { fund } },
  ...Object.entries(rows).map(([name, component]) => ({
    name,
    component,
    inputs: name.includes('Desktop') ? { movements: [movement] } : { movement },
  })),
];
