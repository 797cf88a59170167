import { Component, inject } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { ForeignExchangeMovement } from '@shared/services/movements/records';
import { MovementMarket } from '@shared/utils/models/movements';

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
    columns: [
      { field: 'moneda', type: 'text', title: 'movements.foreignexchange.movements.labels.CURRENCY' },
      { field: 'tipoOperacion', type: 'text', title: 'movements.foreignexchange.movements.labels.OPERATION_TYPE' },
      { field: 'fechaNegociacion', type: 'date', title: 'movements.foreignexchange.movements.labels.NEGOTIATION_DATE' },
      { field: 'fechaCumplimiento', type: 'date', title: 'movements.foreignexchange.movements.labels.COMPLIANCE_DATE' },
      {
        field: 'tasaDivisaDolar',
        type: 'money',
        title: 'movements.foreignexchange.movements.labels.CURRENCY_DOLLAR_RATE',
      },
      { field: 'tasaPesoDolar', type: 'money', title: 'movements.foreignexchange.movements.labels.PESO_DOLLAR_RATE' },
      {
        field: 'cantidadDivisa',
        type: 'number',
        title: 'movements.foreignexchange.movements.labels.AMOUNT_FOREIGN_EXCHANGE',
      },
      { field: 'cantidadDolar', type: 'number', title: 'movements.foreignexchange.movements.labels.AMOUNT_DOLLAR' },
      { field: 'valorBruto', type: 'money', title: 'movements.foreignexchange.movements.labels.GROSS_VALUE' },
      { field: 'ocobros', type: 'money', title: 'movements.foreignexchange.movements.labels.CHARGES' },
      { field: 'iva', type: 'money', title: 'movements.foreignexchange.movements.labels.IVA' },
      { field: 'valorNeto', type: 'money', title: 'movements.foreignexchange.movements.labels.NET_VALUE' },
    ],
    card: {
      date: {
        field: 'fechaNegociacion',
        type: 'date',
        title: 'movements.foreignexchange.movements.labels.NEGOTIATION_DATE',
      },
      name: 'tipoOperacion',
      details: [
        { field: 'moneda', type: 'text', title: 'movements.foreignexchange.movements.labels.CURRENCY' },
        {
          field: 'cantidadDivisa',
          type: 'number',
          digits: '1.2-2',
          title: 'movements.foreignexchange.movements.labels.AMOUNT_FOREIGN_EXCHANGE',
        },
        {
          field: 'valorNeto',
          type: 'money',
          title: 'movements.foreignexchange.movements.labels.NET_VALUE',
          isStrong: true,
        },
      ],
    },
  };

  protected ask(account: string) {
    return this.movements.getForeignExchange(account);
  }
}
