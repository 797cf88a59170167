import { Component, input } from '@angular/core';
import { amount, CardRow, day, figure, rate } from '@commons/components/detail-card/card-rows';

/** A bond, a certificate or the like that the client holds. */
export interface FixedIncomeHolding {
  emisor: string;
  nemotecnico: string;
  nominal: number;
  facial: string | number;
  tasaCompra: number;
  tasaMercado: number;
  valor_Compra: number;
  valor_a_Mercado: number;
  fechaCompra: string;
  fechaEmision: string;
  fechaVencimiento: string;
}

export const fixedIncomeHolding: readonly CardRow<FixedIncomeHolding>[] = [
  {
    label: 'fixedincome.config.labels.funds.LABEL_MARKET_RATE',
    field: 'tasaMercado',
    format: rate(),
    shown: 'top',
  },
  {
    label: 'variableincome.config.labels.funds.LABEL_MARKET_VALUE',
    field: 'valor_a_Mercado',
    format: amount('amounts'),
    shown: 'top',
    isMain: true,
  },
  { label: 'variableincome.config.labels.funds.LABEL_MNEMONIC_FUND', field: 'nemotecnico' },
  { label: 'variableincome.config.labels.funds.LABEL_AMOUNT_FUND', field: 'nominal', format: figure('number') },
  {
    label: 'fixedincome.config.labels.funds.LABEL_PURCHASE_RATE',
    field: 'tasaCompra',
    format: rate(),
    shown: 'wide',
  },
  {
    label: 'fixedincome.config.labels.funds.LABEL_PURCHASE_VALUE',
    field: 'valor_Compra',
    format: amount('amounts'),
    shown: 'wide',
  },
  { label: 'fixedincome.config.labels.funds.LABEL_PURCHASE_DATE', field: 'fechaCompra', format: day(), shown: 'open' },
  {
    label: 'fixedincome.config.labels.funds.LABEL_EMISSION',
    field: 'fechaEmision',
    format: day('dd/MM/yy'),
    shown: 'open',
  },
  {
    label: 'fixedincome.config.labels.funds.LABEL_EXPIRATION',
    field: 'fechaVencimiento',
    format: day('dd/MM/yy'),
    shown: 'open',
  },
  { label: 'fixedincome.config.labels.funds.LABEL_FACIAL', field: 'facial', shown: 'open' },
];

@Component({
  selector: 'app-fund-position',
  standalone: false,
  template: `<app-detail-card [heading]="fund().emisor" [record]="fund()" [rows]="rows" />`,
})
export class FundPositionComponent {
  readonly fund = input.required<FixedIncomeHolding>();
  protected readonly rows = fixedIncomeHolding;
}

/** All the client's fixed income, by issuer. */
@Component({
  selector: 'app-detailed-position',
  standalone: false,
  template: `
    <app-card-list heading="fixedincome.config.labels.EMITTERS" [items]="dataPosition()">
      <ng-template let-fund><app-fund-position [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class DetailedPositionComponent {
  readonly dataPosition = input.required<FixedIncomeHolding[]>();
}
