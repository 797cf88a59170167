import { Component, computed, input } from '@angular/core';
import { amount, CardRow, day, figure, rate } from '@commons/components/detail-card/card-rows';
import { days } from './days';

/** A repo or a simultaneous operation. */
export interface RepoOperation {
  mnemonic: string;
  operationType: string;
  quantity: number;
  initialValue: number;
  finalValue: number;
  warrantyValue: number;
  eaRate: number;
  commission: number;
  vat: number;
  operationInterests: number;
  operationDate: string;
  complianceDate: string;
  operationTerm: number;
  expirationTerm: number;
}

/** The operations in which the client pays in the end. */
const PASSIVE = ['Simultanea Pasiva', 'Repo Pasivo'];

interface SignedOperation extends RepoOperation {
  isOut: boolean;
}

/** The bank gives all amounts without a sign: what the client pays gets its minus here. */
export function withSigns(operation: RepoOperation): SignedOperation {
  const { finalValue, operationInterests } = operation;
  if (!PASSIVE.includes(operation.operationType)) return { ...operation, isOut: false };
  return {
    ...operation,
    finalValue: finalValue > 0 ? -finalValue : finalValue,
    operationInterests: operationInterests > 0 ? -operationInterests : operationInterests,
    isOut: finalValue > 0 || operationInterests > 0,
  };
}

const isOut = (operation: SignedOperation) => operation.isOut;

export const repoOperation: readonly CardRow<SignedOperation>[] = [
  { label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_TYPE', field: 'operationType', shown: 'top' },
  { label: 'liquidityoperation.config.labels.funds.LABEL_QUANTITY', field: 'quantity', format: figure('number') },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_FINAL_VALUE',
    field: 'finalValue',
    format: amount('currency'),
    isMain: true,
    isOut,
  },
  { label: 'liquidityoperation.config.labels.funds.LABEL_EA_RATE', field: 'eaRate', format: rate() },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_COMPLIANCE_DATE',
    field: 'complianceDate',
    format: day(),
    shown: 'wide',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_TERM',
    field: 'operationTerm',
    unit: ({ operationTerm }) => days(operationTerm),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_INITAL_VALUE',
    field: 'initialValue',
    format: amount('amounts'),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_COMISSION',
    field: 'commission',
    format: rate(),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_DATE',
    field: 'operationDate',
    format: day(),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_WARRANTY_VALUE',
    field: 'warrantyValue',
    format: amount('amounts'),
    shown: 'open',
  },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_OPERATION_INTERESTS',
    field: 'operationInterests',
    format: amount('amounts'),
    shown: 'open',
    isOut,
  },
  { label: 'liquidityoperation.config.labels.funds.LABEL_VAT', field: 'vat', format: rate(), shown: 'open' },
  {
    label: 'liquidityoperation.config.labels.funds.LABEL_EXPIRATION_TERM',
    field: 'expirationTerm',
    unit: ({ expirationTerm }) => days(expirationTerm),
    shown: 'open',
  },
];

@Component({
  selector: 'app-repos-fund',
  standalone: false,
  template: `<app-detail-card [heading]="fund().mnemonic" [record]="signed()" [rows]="rows" />`,
})
export class ReposFundComponent {
  readonly fund = input.required<RepoOperation>();
  protected readonly signed = computed(() => withSigns(this.fund()));
  protected readonly rows = repoOperation;
}
