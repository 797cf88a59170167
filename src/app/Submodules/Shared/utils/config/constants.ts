import { deployment } from '@env/deployment';
import { images } from './images';
import { endpoints } from './routes';
import { servicePaths } from './service-paths';

const names = {
  PORTFOLIO: 'CARTERA DISPONIBLE',
  DERIVATIVES: 'DERIVADOS',
  CURRENCIES: 'DIVISAS',
  WARRANTIES: 'GARANTÍAS EN EFECTIVO',
  FIC: 'FONDOS DE INVERSIÓN COLECTIVA',
  FPV: 'FONDO PENSIONES VOLUNTARIAS',
  /** The same group, where it comes with its two plans. */
  FPV_WITH_PLANS: 'FONDO VOLUNTARIO DE PENSIÓN',
  OPERATIONS: 'OPERACIONES DE LIQUIDEZ',
  FIXED: 'RENTA FIJA',
  VARIABLE: 'RENTA VARIABLE',
} as const;

/** One colour for each product group, by the group's exact name. */
const colors: Readonly<Record<string, string>> = {
  [names.PORTFOLIO]: '#3587FF',
  [names.DERIVATIVES]: '#FFC85F',
  [names.CURRENCIES]: '#850BD1',
  [names.WARRANTIES]: '#A1C8ED',
  [names.FIC]: '#D7C8EB',
  [names.FPV]: '#23D287',
  [names.FPV_WITH_PLANS]: '#23D287',
  [names.OPERATIONS]: '#FF8C46',
  [names.FIXED]: '#F55F73',
  [names.VARIABLE]: '#6919B9',
};

/** The application-wide constants: paths, routes, store keys, formats, colours, codes and pictures. */
export const constants = {
  servicePaths,
  endpoints,
  images,
  config: {
    NAME_ACCESS_TOKEN: 'ACCESS_TOKEN',
    ACCESS_RESULT: 'ACCESS_RESULT',
    NAME_USERNAME: 'USERNAME',
    NAME_USERDATA: 'USERDATA',
    NAME_LAST_CONEXION: 'LAST_CONEXION',
    NAME_VYK_ACCOUNTS: 'VYK_ACCOUNTS',
    NAME_ACTUAL_VYK_ACCOUNT: 'ACTUAL_VYK_ACCOUNT',
    NAME_ORIGIN_VYK_ACCOUNT: 'ORIGIN_VYK_ACCOUNT',
    NAME_DATA_MARKETS: 'DATA_MARKETS',
    NAME_TOTAL_AMOUNT: 'TOTAL_AMOUNT',
    NAME_DETAILED_POSITION_ALTERNATIVES: 'DETAILED_POSITION_ALTERNATIVE',
    NAME_DETAILED_POSITION_ALTERNATIVES_DETAILS: 'DETAILED_POSITION_ALTERNATIVE_DETAILS',
    NAME_ASESOR_DATA: 'ASESOR_DATA',
    NAME_RISK: 'RISK',
    NAME_UNIQUE_SESSION_ID: 'UNIQUE_SESSION_ID',
    NAME_DEVICE_ID: 'DEVICE_ID',
    NAME_UNIQUE_TOPAZ_ID: 'UNIQUE_TOPAZ_ID',
    storage: {
      DEACTIVATED_TRANSACTIONS: 'deactivatedTransactions',
      USER_LOCKED: 'userLocked',
      CUSTOMER_INFORMATION: 'customerInformation',
      USERNAME: 'username',
      PROFILE: 'PROFILE',
      OPEN_CLAIM: 'openClaim',
      SESSION_MARK: 'sessionMark',
      STARTED_ORDER: 'startedOrder',
    },
    /** Dates, in the date formatter's letters. */
    formats: {
      dateFNServicesSecond: 'yyyyMMdd',
      dateComplete: 'dd/MM/yyyy',
      dateHourComplete: 'dd/MM/yyyy HH:mm:ss',
    },
    markets: { names, colors },
    transactions: { PSE: { minAmmount: 100000 } },
    lists: { ITEMS_PER_PAGE: 10 },
  },
  transactionType: {
    ADDITION: 'AD',
    WITHDRAW: 'RT',
    OPENING: 'AP',
    CANCEL: 'CA',
    TRANSFER_OPENING: 'TR-AP',
    TRANSFER_ADDITIONS: 'TR-AD',
    TRANSFER_WITHDRAWS: 'TR-RT',
  },
  biometricAccessStore: { STORE_NAME: 'qor_fendral_store', STORE_KEY_NAME: 'credentials' },
  cacheData: { USER_PERMISSIONS: 'user.permissions' },
  mails: { CONTACT: deployment.CONTACT },
} as const;
