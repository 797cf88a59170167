import type { MovementCard } from '@commons/components/card-movements/card-movements.component';
import { isBelowZero, type MovementValue } from '@commons/components/movements-table/movement-value';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import type { SecurityMovement } from '@shared/services/movements/records';

type Value = MovementValue<SecurityMovement>;
type Column = MovementColumn<SecurityMovement>;

/** What there is to tell of a security's movement. */
export const security = {
  liquidationDate: {
    field: 'fechaLiquidacion',
    type: 'date',
    title: 'movements.fixedincome.movements.labels.LIQUIDATION_DATE',
  },
  complianceDate: {
    field: 'fechaCumplimiento',
    type: 'date',
    title: 'movements.fixedincome.movements.labels.COMPLIANCE_DATE',
  },
  document: { field: 'nroDocumento', type: 'text', title: 'movements.fixedincome.movements.labels.NUMBER_ID' },
  operation: { field: 'tipoOperacion', type: 'text', title: 'movements.fixedincome.movements.labels.OPERATION_TYPE' },
  mnemonic: { field: 'nemotecnico', type: 'text', title: 'movements.fixedincome.movements.labels.MNEMONIC' },
  nominal: {
    field: 'nominal',
    type: 'number',
    digits: 'amounts',
    title: 'movements.fixedincome.movements.labels.AMOUNT',
  },
  rate: {
    field: 'tasaNegociacion',
    type: 'percent',
    title: 'movements.fixedincome.movements.labels.LABEL_NEGOTIATION_FEE',
  },
  /** Of variable income only. */
  price: {
    field: 'precioNegociacion',
    type: 'money',
    title: 'movements.fixedincome.movements.labels.LABEL_NEGOTIATION_PRICE',
  },
  value: { field: 'valor', type: 'money', title: 'movements.fixedincome.movements.labels.VALUE', isRed: isBelowZero },
  commission: { field: 'comision', type: 'money', title: 'movements.fixedincome.movements.labels.COMISSION' },
  iva: { field: 'iva', type: 'money', title: 'movements.fixedincome.movements.labels.IVA' },
  withholding: { field: 'reteFte', type: 'money', title: 'movements.fixedincome.movements.labels.RETEFUENTE' },
  netValue: {
    field: 'valorNeto',
    type: 'money',
    title: 'movements.fixedincome.movements.labels.LABEL_VALUE',
    isStrong: true,
    isRed: isBelowZero,
  },
} satisfies Record<string, Value>;

/** The taxes of a movement, one below the other. */
export const taxes: Column = { ...security.iva, below: security.withholding };

/** The columns of such movements, with the taxes that the page knows and columns of its own. */
export const securityColumns = (taxColumn: Column, ...columns: Column[]): Column[] => [
  { ...security.liquidationDate, below: security.complianceDate },
  { ...security.operation, below: security.document },
  security.mnemonic,
  { ...security.nominal, below: security.rate },
  ...columns,
  { ...security.value, below: security.commission },
  taxColumn,
  security.netValue,
];

/** The card of such a movement, with the details of the page's choice. It shows a net value of zero in red, too. */
export const securityCard = (...details: Value[]): MovementCard<SecurityMovement> => ({
  date: 'fechaLiquidacion',
  kind: security.operation,
  name: 'nemotecnico',
  details: [...details, { ...security.netValue, isRed: (amount) => amount <= 0 }],
});
