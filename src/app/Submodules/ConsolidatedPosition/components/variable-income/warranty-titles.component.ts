import { Component, input } from '@angular/core';
import { amount, CardRow, figure } from '@commons/components/detail-card/card-rows';

/** Shares that the bank holds as a warranty. */
export interface VariableIncomeWarrantyTitle {
  emisor: string;
  nemotecnico: string;
  nominal: number;
  precioMercado: number;
  valorMercado: number;
  motivoBloqueo?: string;
}

export const variableIncomeWarranty: readonly CardRow<VariableIncomeWarrantyTitle>[] = [
  { label: 'variableincome.config.labels.funds.LABEL_MNEMONIC_FUND', field: 'nemotecnico' },
  { label: 'variableincome.config.labels.funds.LABEL_AMOUNT_FUND', field: 'nominal', format: figure('number') },
  { label: 'variableincome.config.labels.funds.LABEL_MARKET_PRICE', field: 'precioMercado', format: amount('amounts') },
  {
    label: 'variableincome.config.labels.funds.LABEL_MARKET_VALUE',
    field: 'valorMercado',
    format: amount('amounts'),
    isMain: true,
  },
  { label: 'variableincome.config.labels.funds.LABEL_BLOCKING_REASON', field: 'motivoBloqueo', shown: 'wide' },
];

@Component({
  selector: 'app-fund-warranty',
  standalone: false,
  template: `<app-detail-card [heading]="fund().emisor" [record]="fund()" [rows]="rows" />`,
})
export class FundWarrantyComponent {
  readonly fund = input.required<VariableIncomeWarrantyTitle>();
  protected readonly rows = variableIncomeWarranty;
}

/** All the shares in warranty. */
@Component({
  selector: 'app-warranty-titles',
  standalone: false,
  template: `
    <app-card-list heading="variableincome.config.labels.EMITTERS" [items]="dataWarranties()">
      <ng-template let-fund><app-fund-warranty [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class WarrantyTitlesComponent {
  readonly dataWarranties = input.required<VariableIncomeWarrantyTitle[]>();
}
