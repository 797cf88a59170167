/*
 * Shows the cash titles held as warranty, each on a card, below the total of their group. The
 * titles come in through an input, while the constructor asks for the total, so the two can appear
 * at different times. The total is the group's saldoActual and isn't added up from the titles.
 */
import { Component, inject, input, signal } from '@angular/core';
import { amount, CardRow } from '@commons/components/detail-card/card-rows';
import { PositionService } from '@shared/services/position/position.service';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';

/** Cash that the bank holds as a warranty. */
export interface CashWarrantyTitle {
  nemotecnico: string;
  valor: number;
}

/**
 * Stands outside the class, so that all cards share one array instead of each building its own.
 */
const rows: readonly CardRow<CashWarrantyTitle>[] = [
  {
    label: 'variableincome.config.labels.funds.LABEL_MARKET_VALUE',
    field: 'valor',
    format: amount('currency'),
    isMain: true,
  },
];

/**
 * One warranty as a card, headed by its nemotecnico and with valor as its single row.
 */
@Component({
  selector: 'app-derivate-fund-warranty',
  standalone: false,
  template: `<app-detail-card [heading]="fund().nemotecnico" [record]="fund()" [rows]="rows" />`,
})
export class DerivateFundWarrantyComponent {
  readonly fund = input.required<CashWarrantyTitle>();
  /**
   * A template reaches only the members of its class, hence this field for the constant above.
   */
  protected readonly rows = rows;
}

/** The cash in warranty for the client's derivatives, below its total. */
@Component({
  selector: 'app-derivate-warranty-titles',
  standalone: false,
  template: `
    @if (dataBasicIncome(); as group) {
      <app-figure
        [value]="group.saldoActual | money"
        [label]="'derivates.config.labels.CASH_WARRANTY_TOTAL' | translate"
      />
    }
    <app-card-list heading="liquidityoperation.config.labels.funds.LABEL_MNEMONIC" [items]="dataWarranties()">
      <ng-template let-fund><app-derivate-fund-warranty [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class WarrantyTitlesComponent {
  readonly dataWarranties = input.required<CashWarrantyTitle[]>();
  protected readonly dataBasicIncome = signal<ProductGroup | undefined>(undefined);

  constructor() {
    // On failure the signal stays undefined, so the total is left out and the titles still show.
    inject(PositionService)
      .getDataBasicMarket(constants.config.markets.names.DERIVATIVES)
      .then((group) => this.dataBasicIncome.set(group))
      .catch(() => undefined);
  }
}
