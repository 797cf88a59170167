import { refusal, type Route } from '../contract.ts';

/** Letters and names of the identity documents. The one without a name is not offered. */
const documents = [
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

const documentTypes = documents.map(([strAbreviatura, strDescripcion]) => ({ strAbreviatura, strDescripcion }));

const named = (names: Record<string, string>) => Object.entries(names).map(([id, name]) => ({ id, name }));

/** The lists of options by their name. */
const catalogues: Record<string, object[]> = {
  TipoDocumento: documentTypes,
  TipoCuenta: named({ AHORROS: 'Ahorros', CORRIENTE: 'Corriente', 'DEPÓSITO ELECTRÓNICO': 'Depósito electrónico' }),
  DigitalMedioRetiro: named({ MEDIO_RETIRO_001: 'Cuentas inscritas', MEDIO_RETIRO_002: 'Cuentas no inscritas' }),
  DigitalOrigenCuentaAporte: named({ CUENTA_PERSONAL: 'Cuenta personal', CUENTA_TERCERO: 'Cuenta de un tercero' }),
  Banco: [
    { id: '1010', idUnity: '10', name: 'Banco del Pacífico Sur' },
    { id: '1023', idUnity: '23', name: 'Banco de la Sabana' },
    { id: '1051', idUnity: '51', name: 'Cooperativa Los Andes' },
  ],
};

const terms = {
  title: 'Términos y condiciones, enero de 2026',
  body: '<h3>1. Objeto</h3><p>Estos términos regulan el uso de la aplicación.</p><h3>2. Seguridad</h3><p>El cliente cuida sus claves y avisa al banco si las pierde.</p>',
};

export const texts: Route[] = [
  {
    method: 'POST',
    prefix: 'web',
    path: '/catalogo/getCatalog',
    body: { catalogName: 'text', 'applyDigital?': 'flag' },
    answer: ({ body: { catalogName } }) => {
      const items = catalogues[catalogName];
      return items ? { body: { catalogName, items } } : refusal('QOR00001');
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
  {
    method: 'GET',
    prefix: 'web',
    path: '/api-cms/content',
    query: { value: 'text' },
    answer: ({ query }) => ({ body: query.value === 'terminosycondiciones' ? [terms] : [] }),
  },
  {
    method: 'GET',
    prefix: 'web',
    path: '/api-disclaimers/get-disclaimer',
    answer: () => ({
      body: {
        disclaimerList: [
          { partitionKey: 'Mantenimiento', sortKey: 'Externo', text: '' },
          { partitionKey: 'Version', sortKey: 'Android', text: '3.1.3' },
          { partitionKey: 'Version', sortKey: 'Ios', text: '1.19.2' },
        ],
      },
    }),
  },
];
