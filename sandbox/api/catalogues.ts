import { banks } from '../books/banks.ts';
import { refusal, type Route } from '../contract.ts';

/** Letters and names of the identity documents. The one without a name is not offered. */
const documents: [letter: string, name: string | null][] = [
  ['C', 'Cédula de ciudadanía'],
  ['E', 'Cédula de extranjería'],
  ['N', 'NIT'],
  ['P', 'Pasaporte'],
  ['T', 'Tarjeta de identidad'],
  ['I', 'Registro civil'],
  ['G', 'Sociedad de extranjería'],
  ['O', 'Otro documento'],
  ['X', null],
];

const documentTypes = documents.map(([letter, name]) => ({
  id: letter,
  strAbreviatura: letter,
  strDescripcion: name,
}));

export const documentName = (letter: string) => documents.find(([known]) => known === letter)?.[1] ?? '';

const named = (names: Record<string, string>) => Object.entries(names).map(([id, name]) => ({ id, name }));

/** The lists of options by their name. */
export const lists: Record<string, object[]> = {
  TipoDocumento: documentTypes,
  TipoCuenta: named({ AHORROS: 'Ahorros', CORRIENTE: 'Corriente', 'DEPÓSITO ELECTRÓNICO': 'Depósito electrónico' }),
  DigitalMedioRetiro: named({ MEDIO_RETIRO_001: 'Cuentas inscritas', MEDIO_RETIRO_002: 'Cuentas no inscritas' }),
  DigitalOrigenCuentaAporte: named({ CUENTA_PERSONAL: 'Cuenta personal', CUENTA_TERCERO: 'Cuenta de un tercero' }),
  // By their place: the second and third are for clients with a tax benefit, the others for all others.
  DigitalTipoRetiroPensiones: [
    { id: '110_1', name: 'Retiro parcial' },
    { id: '135', name: 'Retiro parcial con beneficio tributario' },
    { id: '130', name: 'Retiro total con beneficio tributario' },
    { id: '110_0', name: 'Retiro total' },
  ],
  DiaDePago: named({ DIA_DE_PAGO_001: 'Siguiente día hábil', DIA_DE_PAGO_002: 'Según el portafolio' }),
  DigitalMecanismoAgotamiento: named({
    MECANISMO_AGOTAMIENTO_001: 'Primero los aportes exentos',
    MECANISMO_AGOTAMIENTO_002: 'Primero los aportes sin retención',
  }),
  // The fourth one is what the client starts with.
  DigitalTipoSaldoRecomponer: named({
    CON_RETENCION: 'Saldo con retención contingente',
    SIN_RETENCION: 'Saldo sin retención contingente',
    EXENTO: 'Saldo exento',
    TOTAL: 'Saldo total',
  }),
  DigitalFormatoRecomponer: named({ Porcentaje: 'Porcentaje', Monto: 'Monto' }),
  Banco: banks,
};

export const catalogues: Route[] = [
  {
    method: 'POST',
    prefix: 'web',
    path: '/catalogo/getCatalog',
    body: { catalogName: 'text', 'applyDigital?': 'flag' },
    answer: ({ bank, username, body: { catalogName } }) => {
      const items = lists[catalogName];
      if (!items) return refusal('QOR00001');
      const isReversed = catalogName === 'DigitalMedioRetiro' && bank.client(username)?.paysTypedFirst;
      return { body: { catalogName, items: isReversed ? items.toReversed() : items } };
    },
  },
  {
    method: 'POST',
    prefix: 'web',
    path: '/api-digital-catalog/get-documents',
    body: { flow: 'text' },
    answer: () => ({
      body: {
        message: 'QOR00038',
        data: {
          catalogName: 'TipoDocumento',
          items: documentTypes,
        },
      },
    }),
  },
];
