import { Component, input } from '@angular/core';
import { amount, CardRow, day, figure } from '@commons/components/detail-card/card-rows';

/** An open futures contract. */
export interface FuturesContract {
  contrato: string;
  fechaVencimiento: string;
  cantidadContratos: number;
  nominalCompra: number;
  nominalVenta: number;
  precioCierre: number;
  valorActual: number;
}

export const futuresContract: readonly CardRow<FuturesContract>[] = [
  { label: 'derivates.config.labels.EXPIRATION', field: 'fechaVencimiento', format: day(), shown: 'open' },
  {
    label: 'derivates.config.labels.OPEN_CONTRACTS',
    field: 'cantidadContratos',
    format: figure('rate'),
    shown: 'open',
  },
  {
    label: 'derivates.config.labels.NOMINAL_PURCHASE',
    field: 'nominalCompra',
    format: amount('currency'),
    shown: 'open',
  },
  { label: 'derivates.config.labels.NOMINAL_SALE', field: 'nominalVenta', format: amount('amounts'), shown: 'open' },
  { label: 'derivates.config.labels.CLOSING_PRICE', field: 'precioCierre', format: amount('currency'), shown: 'open' },
  {
    label: 'derivates.config.labels.CURRENT_VALUE',
    field: 'valorActual',
    format: amount('currency'),
    shown: 'open',
    isMain: true,
  },
];

@Component({
  selector: 'app-derivate-fund-position',
  standalone: false,
  template: `
    <app-detail-card
      [heading]="('derivates.config.labels.CONTRACT' | translate) + ' ' + (fund().contrato ?? '')"
      [record]="fund()"
      [rows]="rows"
    />
  `,
})
export class DerivateFundPositionComponent {
  readonly fund = input.required<FuturesContract>();
  protected readonly rows = futuresContract;
}

/** The client's contracts, page by page, or that there are none. */
@Component({
  selector: 'app-derivate-position',
  standalone: false,
  template: `
    <app-card-list
      heading="derivates.config.labels.CONTRACTS"
      nothing="derivates.config.data.null"
      [isPaged]="true"
      [items]="dataPosition()"
    >
      <ng-template let-fund><app-derivate-fund-position [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class DetailedPositionComponent {
  readonly dataPosition = input.required<FuturesContract[]>();
}
