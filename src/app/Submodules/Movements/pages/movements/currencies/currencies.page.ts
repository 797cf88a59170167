import { Component, inject } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import type { MovementValue } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { ForeignExchangeMovement } from '@shared/services/movements/records';
import { MovementMarket } from '@shared/utils/models/movements';

/** What there is to tell of an operation with currencies. */
const operation = {
  tradeDate: {
    field: 'fechaNegociacion',
    type: 'date',
    title: 'movements.foreignexchange.movements.labels.NEGOTIATION_DATE',
  },
  complianceDate: {
    field: 'fechaCumplimiento',
    type: 'date',
    title: 'movements.foreignexchange.movements.labels.COMPLIANCE_DATE',
  },
  kind: { field: 'tipoOperacion', type: 'text', title: 'movements.foreignexchange.movements.labels.OPERATION_TYPE' },
  currency: { field: 'moneda', type: 'text', title: 'movements.foreignexchange.movements.labels.CURRENCY' },
  amount: {
    field: 'cantidadDivisa',
    type: 'number',
    digits: 'currency',
    title: 'movements.foreignexchange.movements.labels.AMOUNT_FOREIGN_EXCHANGE',
  },
  dollars: {
    field: 'cantidadDolar',
    type: 'number',
    digits: 'currency',
    title: 'movements.foreignexchange.movements.labels.AMOUNT_DOLLAR',
  },
  dollarRate: {
    field: 'tasaDivisaDolar',
    type: 'money',
    title: 'movements.foreignexchange.movements.labels.CURRENCY_DOLLAR_RATE',
  },
  pesoRate: {
    field: 'tasaPesoDolar',
    type: 'money',
    title: 'movements.foreignexchange.movements.labels.PESO_DOLLAR_RATE',
  },
  grossValue: { field: 'valorBruto', type: 'money', title: 'movements.foreignexchange.movements.labels.GROSS_VALUE' },
  charges: { field: 'ocobros', type: 'money', title: 'movements.foreignexchange.movements.labels.CHARGES' },
  iva: { field: 'iva', type: 'money', title: 'movements.foreignexchange.movements.labels.IVA' },
  netValue: {
    field: 'valorNeto',
    type: 'money',
    title: 'movements.foreignexchange.movements.labels.NET_VALUE',
    isStrong: true,
  },
} satisfies Record<string, MovementValue<ForeignExchangeMovement>>;

/** The movements as a table. */
export const currencyColumns: MovementColumn<ForeignExchangeMovement>[] = [
  { ...operation.tradeDate, below: operation.complianceDate },
  { ...operation.kind, below: operation.currency },
  { ...operation.amount, below: operation.dollars },
  { ...operation.dollarRate, below: operation.pesoRate },
  operation.grossValue,
  { ...operation.charges, below: operation.iva },
  operation.netValue,
];

/** What the client bought and sold in other currencies. */
@Component({
  selector: 'app-currencies',
  standalone: false,
  template: `
    <app-movements-frame
      heading="foreignexchange.config.labels.TITLE"
      color="foreignexchange"
      [page]="this"
      [compactFrom]="0"
    >
      <app-movements-list [page]="this" [view]="view" />
    </app-movements-frame>
  `,
})
export class CurrenciesPage extends MovementMarket<ForeignExchangeMovement> {
  private readonly movements = inject(MovementsService);
  protected readonly view: MovementView<ForeignExchangeMovement> = {
    columns: currencyColumns,
    card: {
      date: 'fechaNegociacion',
      dateTitle: operation.tradeDate.title,
      name: 'tipoOperacion',
      details: [operation.currency, operation.amount, operation.netValue],
    },
  };

  protected ask(account: string) {
    return this.movements.getForeignExchange(account);
  }
}
