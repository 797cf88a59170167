import type { MovementCard } from '@commons/components/card-movements/card-movements.component';
import type { MovementColumn } from '@commons/components/movements-table/movements-table.component';
import type { SecurityMovement } from '@shared/services/movements/records';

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
  nominal: { field: 'nominal', type: 'number', title: 'movements.fixedincome.movements.labels.AMOUNT' },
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
  value: { field: 'valor', type: 'money', title: 'movements.fixedincome.movements.labels.VALUE' },
  commission: { field: 'comision', type: 'money', title: 'movements.fixedincome.movements.labels.COMISSION' },
  iva: { field: 'iva', type: 'money', title: 'movements.fixedincome.movements.labels.IVA' },
  withholding: { field: 'reteFte', type: 'money', title: 'movements.fixedincome.movements.labels.RETEFUENTE' },
  netValue: { field: 'valorNeto', type: 'money', title: 'movements.fixedincome.movements.labels.LABEL_VALUE' },
} satisfies Record<string, MovementColumn<SecurityMovement>>;

/** The card of such a movement, with the details that its page chooses. */
export const securityCard = (...details: MovementColumn<SecurityMovement>[]): MovementCard<SecurityMovement> => ({
  date: security.liquidationDate,
  kind: security.operation,
  name: 'nemotecnico',
  details: [...details, { ...security.netValue, isStrong: true, isRed: (amount) => amount <= 0 }],
});
