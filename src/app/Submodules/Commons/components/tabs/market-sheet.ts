import { constants } from '@shared/utils/config/constants';

const { names } = constants.config.markets;

/** A row of the sheet that leads to the movements. */
export interface MarketSheetOption {
  text: string;
  nameMarket: string;
  path: string;
}

/** Every row that the sheet can have. */
export const buttonsMarket: readonly MarketSheetOption[] = [
  { text: 'Renta fija', nameMarket: names.FIXED, path: '/movements/fixed' },
  { text: 'Renta variable', nameMarket: names.VARIABLE, path: '/movements/variable' },
  { text: 'Operaciones de Liquidez', nameMarket: names.OPERATIONS, path: '/movements/operations' },
  { text: 'Cartera', nameMarket: names.PORTFOLIO, path: '/movements/portfolio' },
  { text: 'Derivados', nameMarket: names.DERIVATIVES, path: '/movements/derivates' },
  { text: 'Divisas', nameMarket: names.CURRENCIES, path: '/movements/currencies' },
  { text: 'Fondo voluntario de pensión - FVP', nameMarket: names.FPV, path: '/movements/FPV' },
  { text: 'Fondos de inversión colectiva - FIC', nameMarket: names.FIC, path: '/movements/fic' },
];

/** The rows for what the client holds, the last of the table first. */
export function marketRows(markets: { producto: string }[]): MarketSheetOption[] {
  return buttonsMarket.filter(({ nameMarket }) => markets.some(({ producto }) => producto === nameMarket)).reverse();
}
