import { Component, inject, signal } from '@angular/core';
import type { MovementView } from '@commons/components/movements-list/movements-list.component';
import { MovementsService } from '@shared/services/movements/movements.service';
import type { DerivativeDailyValuation, DerivativeTransaction } from '@shared/services/movements/records';
import { MovementTabs } from '@shared/utils/models/movements';

/** A row of either tab. */
type DerivativeMovement = Partial<DerivativeTransaction & DerivativeDailyValuation>;

const isRed = (amount: number) => amount <= 0;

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
      columns: [
        { field: 'nroFolio', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_NUMBER' },
        { field: 'fechaOperacion', type: 'date', title: 'movements.derivatives.movements.labels.OPERATION_DATE' },
        { field: 'tipoOperacion', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_TYPE' },
        { field: 'nemotecnico', type: 'text', title: 'movements.derivatives.movements.labels.MNEMONIC' },
        { field: 'cantidad', type: 'number', title: 'movements.derivatives.movements.labels.AMOUNT' },
        { field: 'precioCompra', type: 'money', title: 'movements.derivatives.movements.labels.PRICE' },
        { field: 'comision', type: 'money', title: 'movements.derivatives.movements.labels.COMISSION' },
        { field: 'totalOperacion', type: 'money', title: 'movements.derivatives.movements.labels.OPERATION_TOTAL' },
        { field: 'fechaVencimiento', type: 'date', title: 'movements.derivatives.movements.labels.EXPIRATION_DATE' },
      ],
      card: {
        date: { field: 'fechaVencimiento', type: 'date' },
        kind: { field: 'tipoOperacion', type: 'text' },
        name: 'nemotecnico',
        details: [
          {
            field: 'cantidad',
            type: 'number',
            digits: '1.2-2',
            title: 'movements.derivatives.movements.labels.AMOUNT',
          },
          { field: 'fechaOperacion', type: 'date', title: 'movements.derivatives.movements.labels.OPERATION_DATE' },
          {
            field: 'totalOperacion',
            type: 'money',
            title: 'movements.derivatives.movements.labels.OPERATION_TOTAL',
            isStrong: true,
            isRed,
          },
        ],
      },
    },
    valuation: {
      columns: [
        { field: 'fecha', type: 'date', title: 'movements.derivatives.movements.labels.DATE' },
        { field: 'contrato', type: 'text', title: 'movements.derivatives.movements.labels.CONTRACT' },
        { field: 'tipo', type: 'text', title: 'movements.derivatives.movements.labels.OPERATION_TYPE' },
        { field: 'numero_Contrato', type: 'text', title: 'movements.derivatives.movements.labels.NUMBER_CONTRACTS' },
        { field: 'precio_Inicial', type: 'money', title: 'movements.derivatives.movements.labels.INITIAL_PRICE' },
        { field: 'precio_Cierre', type: 'money', title: 'movements.derivatives.movements.labels.FINAL_PRICE' },
        { field: 'liquidacion_Diaria', type: 'money', title: 'movements.derivatives.movements.labels.LIQUIDATION' },
      ],
      card: {
        date: { field: 'fecha', type: 'date' },
        kind: { field: 'tipo', type: 'text' },
        name: 'contrato',
        details: [
          { field: 'numero_Contrato', type: 'text', title: 'movements.derivatives.movements.labels.NUMBER_CONTRACTS' },
          {
            field: 'liquidacion_Diaria',
            type: 'money',
            title: 'movements.derivatives.movements.labels.LIQUIDATION',
            isStrong: true,
            isRed,
          },
        ],
      },
    },
  };

  protected askLists(account: string) {
    return this.movements.getDerivatives(account);
  }
}
