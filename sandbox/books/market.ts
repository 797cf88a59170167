/** A collective investment fund of the bank. */
export interface Fund {
  name: string;
  /** Its portfolio code and the numbers of its accounts. */
  code: string;
  account: string;
  father: string;
  type: 'FONDO ABIERTO' | 'FONDO CERRADO';
  /** Pesos for one unit. */
  unitValue: number;
  /** What a unit costs on the exchange, as a part of its value; only closed funds trade there. */
  traded?: number;
  /** Effective yields in percent: 30, 180 and 365 days, this year. A young fund has none. */
  yields?: [number, number, number, number];
  risk: 'Bajo' | 'Medio' | 'Alto';
  /** All that its investors have in it, in cents. */
  size: number;
  /** The smallest amount, in cents, that goes in or out at once. */
  minimum: number;
  /** Orders after this hour count as those of the next day. */
  closingTime: string;
}

type Draft = Pick<Fund, 'name' | 'type' | 'unitValue' | 'traded' | 'yields' | 'risk'>;

const open = (name: string, risk: Fund['risk'], unitValue: number, yields?: Fund['yields']): Draft => ({
  name,
  type: 'FONDO ABIERTO',
  risk,
  unitValue,
  yields,
});
const closed = (name: string, unitValue: number, traded: number, yields: Fund['yields']): Draft => ({
  name,
  type: 'FONDO CERRADO',
  risk: 'Alto',
  unitValue,
  traded,
  yields,
});

/** The hour until which an order counts as one of the same day. */
export const CLOSING_TIME = '3:30 pm';

/** The most that one payment at the gateway takes, in cents. */
export const PAYMENT_MAXIMUM = 300_000_000_00;

/** Funds whose documents the bank publishes. */
const publishedCodes = ['KTR-TAVELMOR', 'KTR-GORANDEL', 'MORVESKALIAA', 'TAVELMORQX20'];

export const funds: Fund[] = [
  open('QOR FENDRAL LIQUIDEZ', 'Bajo', 21843.517204, [9.12, 9.87, 10.43, 9.35]),
  open('QOR FENDRAL RENTA CORTO PLAZO', 'Bajo', 15310.902611, [8.74, 9.41, 10.02, 8.96]),
  closed('QOR FENDRAL INMOBILIARIO', 108750.25, 0.9412, [6.31, 7.08, 7.95, 6.62]),
  open('QOR FENDRAL ACCIONES COLOMBIA', 'Alto', 9875.334018, [-4.27, 12.64, 18.9, 3.15]),
  open('QOR FENDRAL RENTA FIJA PLAZO', 'Medio', 12044.118937, [7.95, 8.83, 9.76, 8.2]),
  open('QOR FENDRAL MERCADOS EMERGENTES', 'Alto', 10120.5),
  open('QOR FENDRAL DÓLAR EFECTIVO', 'Medio', 41267.480552, [-1.8, 2.34, 4.11, -0.67]),
  open('QOR FENDRAL BALANCEADO MODERADO', 'Medio', 13690.27715, [5.46, 8.12, 9.3, 6.01]),
  closed('QOR FENDRAL DEUDA PRIVADA II', 100412.75, 0.9875, [11.2, 11.64, 12.05, 11.31]),
  open('QOR FENDRAL SOSTENIBLE GLOBAL', 'Medio', 11248.96203, [2.18, 9.75, 14.27, 5.48]),
  open('QOR FENDRAL CONSERVADOR', 'Bajo', 17903.446189, [8.05, 8.9, 9.51, 8.33]),
  open('QOR FENDRAL TECNOLOGÍA', 'Alto', 28455.019446, [14.83, 21.4, 27.66, 16.09]),
  closed('QOR FENDRAL INFRAESTRUCTURA', 99871.5, 0.9733, [9.66, 10.15, 10.8, 9.9]),
  open('QOR FENDRAL RENTA MENSUAL', 'Bajo', 10987.663102, [7.12, 7.84, 8.49, 7.4]),
  open('QOR FENDRAL ACCIONES GLOBALES', 'Alto', 19530.208874, [3.94, 13.02, 17.35, 7.77]),
  open('QOR FENDRAL BONOS EN DÓLARES', 'Medio', 38116.734519, [-0.92, 3.6, 5.28, 0.41]),
  open('QOR FENDRAL AGRESIVO', 'Alto', 14772.0051, [-2.35, 11.18, 16.04, 4.69]),
  open('QOR FENDRAL ESTRATEGIA DE RETORNO ABSOLUTO Y COBERTURA CAMBIARIA', 'Alto', 10503.91, [4.4, 6.25, 7.13, 4.98]),
].map((fund, index) => ({
  ...fund,
  code: publishedCodes[index] ?? `QFRFIC${100 + index}`,
  account: String(301_000 + index),
  father: String(index + 1),
  minimum: fund.type === 'FONDO ABIERTO' ? 50_000_00 : 1_000_000_00,
  closingTime: index % 3 === 1 ? '1:00 pm' : CLOSING_TIME,
  size: (index + 1) * 41_370_512_906_37,
}));

/** The most that a client takes out of his funds in a day without a visit to the bank, in cents. */
export const DAILY_MAXIMUM = 20_000_000_00;

/** What has to stay in every charge, in cents. */
export const PERMANENCE = 100_000_00;

export const pensionProducts = [
  { code: '1', name: 'Qor Fendral Portafolios Abiertos' },
  { code: '2', name: 'Qor Portafolio Cerrados' },
];

/** The portfolios of the pension fund with their yields in percent: 7 and 30 days, six months, this year, one year. */
export const portfolioYields: Record<string, [number, number, number, number, number]> = {
  'Conservador Corto Plazo': [8.912, 9.04, 9.655, 9.21, 10.118],
  'Moderado Balanceado': [5.3, 6.127, 8.44, 6.9, 9.02],
  'Acciones Globales': [-12.46, 3.875, 13.21, 7.044, 17.9],
  'Renta Fija Largo Plazo': [7.05, 7.612, 8.3, 7.58, 9.164],
  Dólares: [-3.208, -0.95, 2.76, -0.4, 4.317],
  'Inmobiliario Cerrado 2030': [6.1, 6.35, 7.02, 6.48, 7.8],
};

/** The portfolio where contributions wait until they are invested. */
export const COLLECTOR = 'FPV QOR FENDRAL RECAUDADORA';

/** Workdays until a portfolio has sold what its investors take out. */
export const daysToSell = (portfolio: string): number =>
  [COLLECTOR, 'Conservador Corto Plazo', 'Dólares'].includes(portfolio) ? 1 : 3;

/** A closed portfolio neither takes money nor gives it back before its end. */
export const isClosed = (portfolio: string): boolean => portfolio.includes('Cerrado');

interface Portfolio {
  name: string;
  risk: 'BAJO' | 'MEDIO' | 'ALTO';
  /** The smallest amount, in cents, with which an account enters it. */
  minimum: number;
  /** The yield of the last month in percent. */
  yield: number;
}

const portfolio = (name: string, risk: Portfolio['risk'], minimum: number, lastMonth?: number): Portfolio => ({
  name,
  risk,
  minimum,
  yield: lastMonth ?? portfolioYields[name]![1],
});

/** All portfolios of the pension fund, also those that are new. */
export const portfolios: Portfolio[] = [
  portfolio(COLLECTOR, 'BAJO', 0, 8.7),
  portfolio('Conservador Corto Plazo', 'BAJO', 100_000_00),
  portfolio('Moderado Balanceado', 'MEDIO', 100_000_00),
  portfolio('Acciones Globales', 'ALTO', 500_000_00),
  portfolio('Renta Fija Largo Plazo', 'MEDIO', 100_000_00),
  portfolio('Dólares', 'ALTO', 250_000_00),
  portfolio('Inmobiliario Cerrado 2030', 'ALTO', 5_000_000_00),
  portfolio('PORTAFOLIO ACCIONES LOCALES', 'ALTO', 200_000_00, 2.315),
  portfolio('PORTAFOLIO DEUDA PRIVADA', 'MEDIO', 50_000_00, 9.48),
  portfolio('PORTAFOLIO INFRAESTRUCTURA SOSTENIBLE DE LARGO PLAZO', 'ALTO', 100_000_000_00, -1.206),
];

/** An account enters these when it spreads its money anew. */
export const isOpenToAll = (name: string): boolean => name !== COLLECTOR && !isClosed(name);

export const portfolioCode = (name: string): string =>
  `FPV${String(portfolios.findIndex((known) => known.name === name) + 1).padStart(2, '0')}`;

/** What would be withheld of the part of a portfolio that is liable to it. */
export const contingentTax = (retained: number): number => Math.round(retained * 0.07);

/** Issuers of bonds with the start of their mnemonics and their yearly rate. Tax refunds have no dates. */
export const bonds = [
  { issuer: 'MINISTERIO DE HACIENDA', mnemonic: 'TESO', rate: 7.25 },
  { issuer: 'BANCO DEL PACÍFICO SUR', mnemonic: 'CDTBPS', rate: 11.4 },
  { issuer: 'TESORERÍA, DEVOLUCIÓN DE IMPUESTOS', mnemonic: 'DEVIM', rate: 0, isDateless: true },
  { issuer: 'ENERGÍA DEL ORIENTE S.A.', mnemonic: 'BEDO', rate: 9.875 },
  { issuer: 'BANCO DE LA SABANA', mnemonic: 'CDTBSA', rate: 10.95 },
  { issuer: 'ACUEDUCTO DE LOS ANDES S.A. E.S.P.', mnemonic: 'BADL', rate: 8.6 },
  { issuer: 'AUTOPISTAS DEL MAGDALENA S.A.S.', mnemonic: 'BAMG', rate: 12.15 },
];

/** Listed companies with the price of a share in cents. */
export const companies = [
  { issuer: 'PETRÓLEOS DEL LLANO S.A.', mnemonic: 'PETLLANO', price: 2_145_00 },
  { issuer: 'BANCO DE LA SABANA', mnemonic: 'PFSABANA', price: 38_620_00 },
  { issuer: 'CEMENTOS DEL CAUCA S.A.', mnemonic: 'CEMCAUCA', price: 7_310_00 },
  { issuer: 'ENERGÍA DEL ORIENTE S.A.', mnemonic: 'ENERORIE', price: 2_890_50 },
  { issuer: 'ALIMENTOS LA MONTAÑA S.A.', mnemonic: 'MONTANA', price: 46_980_00 },
  { issuer: 'GRUPO INVERSOR DEL CARIBE S.A.', mnemonic: 'GRUCARIB', price: 31_440_00 },
  { issuer: 'TELECOMUNICACIONES DEL VALLE S.A.', mnemonic: 'TELVALLE', price: 198_25 },
  { issuer: 'MINERALES DEL CHOCÓ S.A.', mnemonic: 'MINCHOCO', price: 1_012_00 },
];

/** A fund that follows the share index; the exchange sells parts of it. */
export const indexFund = { issuer: 'FONDO BURSÁTIL ÍNDICE ACCIONARIO', mnemonic: 'INDICEACC', price: 15_725_00 };

export const futures = ['DOLARK', 'TESORM', 'INDACCH', 'DOLARZ', 'TASAIB'];
