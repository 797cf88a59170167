import { Component, computed, input } from '@angular/core';
import { amount, CardRow, day, figure } from '@commons/components/detail-card/card-rows';
import { PopFicDetalladaComponent } from '@commons/components/popinfo/popinfo';
import type { FicPositionCharge } from '../../../services/fund-position';

const rows: CardRow<FicPositionCharge>[] = [
  {
    label: 'fics.config.labels.MARKET_VALUE',
    field: 'marketValue',
    format: amount('amounts'),
    about: PopFicDetalladaComponent,
    shown: 'narrow',
    when: ({ marketValue }) => (marketValue ?? 0) > 0,
  },
  {
    label: 'fics.config.labels.funds.LABEL_UNIT_VALUE',
    field: 'unitValue',
    format: amount('amounts'),
    shown: 'narrow',
  },
  { label: 'fics.config.labels.charges.UNITS', field: 'unitesNumber', format: figure('number') },
  {
    label: 'fics.config.labels.funds.LABEL_AMOUNT_FUND',
    field: 'amount',
    format: amount('amounts'),
    isMain: true,
  },
];
const expiration: CardRow<FicPositionCharge> = {
  label: 'fics.config.labels.charges.EXPIRATION',
  field: 'dateExpiration',
  format: day(),
  shown: 'open',
};

/** One charge of a fund. */
@Component({
  selector: 'app-repos-fund',
  standalone: false,
  template: `<app-detail-card [heading]="'' + (fund().chargeNumber ?? '')" [record]="fund()" [rows]="rows()" />`,
})
export class ReposFundComponent {
  readonly fund = input.required<FicPositionCharge>();
  readonly showExpirationDate = input(true);
  protected readonly rows = computed(() => (this.showExpirationDate() ? [...rows, expiration] : rows));
}
