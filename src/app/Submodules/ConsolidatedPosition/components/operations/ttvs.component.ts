import { Component, computed, input } from '@angular/core';
import { amount, CardRow, day, figure, rate } from '@commons/components/detail-card/card-rows';
import { days } from './days';

/** A temporary transfer of securities. */
export interface TtvOperation {
  mnemonic: string;
  operationType: string;
  quantity: number;
  interests: number;
  eaRate: number;
  complianceDate: string;
  marketValue: number;
  operationTerm: number;
  expirationDate?: string;
  operationDate?: string;
}

/** The side that receives the securities and pays for them. */
const RECEIVER = 'TTV Receptor';

/** The bank gives the interests without a sign: those that the client pays get their minus here. */
export function withSign(operation: TtvOperation): TtvOperation {
  const { operationType, interests } = operation;
  return operationType === RECEIVER && interests > 0 ? { ...operation, interests: -interests } : operation;
}

export const ttvOperation: readonly CardRow<TtvOperation>[] = [
  { label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_TYPE', field: 'operationType', shown: 'top' },
  { label: 'liquidityoperation.config.labels.funds.LABEL_QUANTITY', field: 'quantity', format: figure('number') },
  { label: 'liquidityoperation.config.labels.funds.LABEL_INTERESTS', field: 'interests', format: amount('amounts') },
  { label: 'liquidityoperation.config.labels.funds.LABEL_EA_RATE', field: 'eaRate', format: rate() },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_COMPLIANCE_DATE',
    field: 'complianceDate',
    format: day(),
    shown: 'wide',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_WARRANTY_VALUE',
    field: 'marketValue',
    format: amount('amounts'),
    shown: 'open',
    isMain: true,
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_TERM',
    field: 'operationTerm',
    unit: ({ operationTerm }) => days(operationTerm),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_EXPIRATION_DATE',
    field: 'expirationDate',
    format: day(),
    shown: 'open',
    when: ({ expirationDate }) => !!expirationDate,
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_DATE',
    field: 'operationDate',
    format: day(),
    shown: 'open',
    when: ({ operationDate }) => !!operationDate,
  },
];

@Component({
  selector: 'app-ttvs-fund',
  standalone: false,
  template: `
    <app-detail-card
      headingLabel="liquidityoperation.config.labels.funds.LABEL_MNEMONIC"
      [heading]="fund().mnemonic"
      [record]="signed()"
      [rows]="rows"
    />
  `,
})
export class TtvsFundComponent {
  readonly fund = input.required<TtvOperation>();
  protected readonly signed = computed(() => withSign(this.fund()));
  protected readonly rows = ttvOperation;
}

/** The transfers, page by page; by their code, if the client wants. */
@Component({
  selector: 'app-ttvs',
  standalone: false,
  template: `
    <app-card-list sortBy="mnemonic" [isPaged]="true" [items]="dataTTVs()">
      <ng-template let-fund><app-ttvs-fund [fund]="fund" /></ng-template>
    </app-card-list>
  `,
})
export class TtvsComponent {
  readonly dataTTVs = input.required<TtvOperation[]>();
}
