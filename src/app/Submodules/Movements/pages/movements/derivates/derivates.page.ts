import { Component, inject, signal } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import type { MovementValue } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { DerivativeDailyValuation, DerivativeTransaction } from '@shared/services/movements/records';
import { MovementTabs } from '@shared/utils/models/movements';

/** A row of either tab. */
export type DerivativeMovement = Partial<DerivativeTransaction & DerivativeDailyValuation>;

type Values = Record<string, MovementValue<DerivativeMovement>>;

const isRed = (amount: number) => amount <= 0;

const transaction = {
  date: { field: 'fechaOperacion', type: 'date', title: 'movements.derivatives.movements.labels.OPERATION_DATE' },
  expiry: { field: 'fechaVencimiento', type: 'date', title: 'movements.derivatives.movements.labels.EXPIRATION_DATE' },
  kind: { field: 'tipoOperacion', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_TYPE' },
  folio: { field: 'nroFolio', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_NUMBER' },
  mnemonic: { field: 'nemotecnico', type: 'text', title: 'movements.derivatives.movements.labels.MNEMONIC' },
  quantity: {
    field: 'cantidad',
    type: 'number',
    digits: 'currency',
    title: 'movements.derivatives.movements.labels.AMOUNT',
  },
  price: { field: 'precioCompra', type: 'money', title: 'movements.derivatives.movements.labels.PRICE' },
  commission: { field: 'comision', type: 'money', title: 'movements.derivatives.movements.labels.COMISSION' },
  total: {
    field: 'totalOperacion',
    type: 'money',
    title: 'movements.derivatives.movements.labels.OPERATION_TOTAL',
    isStrong: true,
    isRed,
  },
} satisfies Values;

const valuation = {
  date: { field: 'fecha', type: 'date', title: 'movements.derivatives.movements.labels.DATE' },
  contract: { field: 'contrato', type: 'text', title: 'movements.derivatives.movements.labels.CONTRACT' },
  kind: { field: 'tipo', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_TYPE' },
  contracts: {
    field: 'numero_Contrato',
    type: 'text',
    title: 'movements.derivatives.movements.labels.NUMBER_CONTRACTS',
  },
  initialPrice: {
    field: 'precio_Inicial',
    type: 'money',
    title: 'movements.derivatives.movements.labels.INITIAL_PRICE',
  },
  finalPrice: { field: 'precio_Cierre', type: 'money', title: 'movements.derivatives.movements.labels.FINAL_PRICE' },
  settlement: {
    field: 'liquidacion_Diaria',
    type: 'money',
    title: 'movements.derivatives.movements.labels.LIQUIDATION',
    isStrong: true,
    isRed,
  },
} satisfies Values;

/** Either tab as a table. */
export const transactionColumns: MovementColumn<DerivativeMovement>[] = [
  { ...transaction.date, below: transaction.expiry },
  { ...transaction.kind, below: transaction.folio },
  transaction.mnemonic,
  { ...transaction.quantity, digits: 'amounts' },
  transaction.price,
  transaction.commission,
  transaction.total,
];
export const valuationColumns: MovementColumn<DerivativeMovement>[] = Object.values(valuation);

/** What happened with the client's derivatives: the transactions, and what each day made of the contracts. */
@Component({
  selector: 'app-derivates',
  standalone: false,
  template: `
    <app-movements-frame
      heading="derivates.config.labels.TITLE"
      color="derivates"
      [page]="this"
      [tabs]="tabs"
      [selectedTab]="selectedTab()"
      (selectTab)="onSelectTab($event)"
    >
      <app-movements-list [page]="this" [view]="views[selectedTab()]" />
    </app-movements-frame>
  `,
})
export class DerivatesPage extends MovementTabs<DerivativeMovement> {
  private readonly movements = inject(MovementsService);
  protected override readonly breakpointDesktop = 992;
  protected readonly tabs = [
    { labelCode: 'derivates.config.labels.tabs.TRANSACTIONS', value: 'transactions', text: '' },
    { labelCode: 'derivates.config.labels.tabs.VALUATION', value: 'valuation', text: '' },
  ];
  readonly selectedTab = signal('transactions');
  protected readonly views: Record<string, MovementView<DerivativeMovement>> = {
    transactions: {
      columns: transactionColumns,
      card: {
        date: 'fechaVencimiento',
        dateTitle: transaction.expiry.title,
        kind: transaction.kind,
        name: 'nemotecnico',
        details: [transaction.quantity, transaction.date, transaction.total],
      },
    },
    valuation: {
      columns: valuationColumns,
      card: {
        date: 'fecha',
        kind: valuation.kind,
        name: 'contrato',
        details: [valuation.contracts, valuation.settlement],
      },
    },
  };

  protected askLists(account: string) {
    return this.movements.getDerivatives(account);
  }
}
