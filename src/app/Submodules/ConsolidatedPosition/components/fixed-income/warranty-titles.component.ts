import { Component, input } from '@angular/core';
import { amount, CardRow, day, figure } from '@commons/components/detail-card/card-rows';

/** A title that the bank holds as a warranty. */
export interface FixedIncomeWarrantyTitle {
  emisor: string;
  nemotecnico: string;
  fechaEmision: string;
  fechaVencimiento: string;
  facial: string | number;
  nominal: number;
  valorMercado: number;
  motivoBloqueo?: string;
}

export const fixedIncomeWarranty: readonly CardRow<FixedIncomeWarrantyTitle>[] = [
  { label: 'variableincome.config.labels.funds.LABEL_MNEMONIC_FUND', field: 'nemotecnico', shown: 'top' },
  { label: 'fixedincome.config.labels.funds.LABEL_EMISSION', field: 'fechaEmision', format: day(), shown: 'top' },
  { label: 'fixedincome.config.labels.funds.LABEL_EXPIRATION', field: 'fechaVencimiento', format: day(), shown: 'top' },
  { label: 'fixedincome.config.labels.funds.LABEL_FACIAL', field: 'facial' },
  {
    label: 'variableincome.config.labels.funds.LABEL_AMOUNT_FUND',
    field: 'nominal',
    format: figure('number'),
    shown: 'wide',
  },
  {
    label: 'variableincome.config.labels.funds.LABEL_MARKET_VALUE',
    field: 'valorMercado',
    format: amount('amounts'),
    shown: 'wide',
    isMain: true,
  },
  { label: 'variableincome.config.labels.funds.LABEL_BLOCKING_REASON', field: 'motivoBloqueo', shown: 'wide' },
];

@Component({
  selector: 'app-fund-warranty',
  standalone: false,
  template: `
    <app-detail-card
      headingLabel="variableincome.config.labels.funds.LABEL_EMITTER_FUND"
      [heading]="fund().emisor"
      [record]="fund()"
      [rows]="rows"
    />
  `,
})
export class FundWarrantyComponent {
  readonly fund = input.required<FixedIncomeWarrantyTitle>();
  protected readonly rows = fixedIncomeWarranty;
}

/** The titles in warranty, page by page; by issuer, if the client wants. */
@Component({
  selector: 'app-warranty-titles',
  standalone: false,
  template: `
    <app-card-list sortBy="emisor" [isPaged]="true" [items]="dataWarranties()">
      <ng-template let-fund><app-fund-warranty [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class WarrantyTitlesComponent {
  readonly dataWarranties = input.required<FixedIncomeWarrantyTitle[]>();
}
