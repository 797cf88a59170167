import { Component, input } from '@angular/core';
import { amount, CardRow, figure } from '@commons/components/detail-card/card-rows';

/** The client's shares of one company. */
export interface VariableIncomeHolding {
  emisor: string;
  nemotecnico: string;
  nominal: number;
  precioMercado: number;
  valorMercado: number;
  precioCompraPonderado: number;
  valorCompra: number;
}

export const variableIncomeHolding: readonly CardRow<VariableIncomeHolding>[] = [
  { label: 'variableincome.config.labels.funds.LABEL_MNEMONIC_FUND', field: 'nemotecnico' },
  { label: 'variableincome.config.labels.funds.LABEL_AMOUNT_FUND', field: 'nominal', format: figure('number') },
  { label: 'variableincome.config.labels.funds.LABEL_MARKET_PRICE', field: 'precioMercado', format: amount('amounts') },
  {
    label: 'variableincome.config.labels.funds.LABEL_MARKET_VALUE',
    field: 'valorMercado',
    format: amount('amounts'),
    isMain: true,
  },
  {
    label: 'variableincome.config.labels.funds.LABEL_PURCHASE_PRICE',
    field: 'precioCompraPonderado',
    format: amount('amounts'),
    shown: 'wide',
  },
  {
    label: 'variableincome.config.labels.funds.LABEL_PURCHASE_VALUE',
    field: 'valorCompra',
    format: amount('amounts'),
    shown: 'wide',
  },
];

@Component({
  selector: 'app-fund-position',
  standalone: false,
  template: `<app-detail-card [heading]="fund().emisor" [record]="fund()" [rows]="rows" />`,
  // Tells it from its namesake of the fixed income, which the framework would take for the same component.
  host: { class: 'variable' },
})
export class FundPositionComponent {
  readonly fund = input.required<VariableIncomeHolding>();
  protected readonly rows = variableIncomeHolding;
}

/** The client's shares, page by page. */
@Component({
  selector: 'app-detailed-position',
  standalone: false,
  template: `
    <app-card-list heading="variableincome.config.labels.EMITTERS" [isPaged]="true" [items]="dataPosition()">
      <ng-template let-fund><app-fund-position [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class DetailedPositionComponent {
  readonly dataPosition = input.required<VariableIncomeHolding[]>();
}
