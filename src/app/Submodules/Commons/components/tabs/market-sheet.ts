import { constants } from '@shared/utils/config/constants';

const { names } = constants.config.markets;

/** A row of the sheet that leads to the movements. */
export interface MarketSheetOption {
  /** The key of its text. */
  text: string;
  nameMarket: string;
  path: string;
}

/** Every row that the sheet can have. */
export const buttonsMarket: readonly MarketSheetOption[] = [
  { text: 'menu.markets.FIXED', nameMarket: names.FIXED, path: '/movements/fixed' },
  { text: 'menu.markets.VARIABLE', nameMarket: names.VARIABLE, path: '/movements/variable' },
  { text: 'menu.markets.OPERATIONS', nameMarket: names.OPERATIONS, path: '/movements/operations' },
  { text: 'menu.markets.PORTFOLIO', nameMarket: names.PORTFOLIO, path: '/movements/portfolio' },
  { text: 'menu.markets.DERIVATIVES', nameMarket: names.DERIVATIVES, path: '/movements/derivates' },
  { text: 'menu.markets.CURRENCIES', nameMarket: names.CURRENCIES, path: '/movements/currencies' },
  { text: 'menu.markets.FPV', nameMarket: names.FPV, path: '/movements/FPV' },
  { text: 'menu.markets.FIC', nameMarket: names.FIC, path: '/movements/fic' },
];

/** The rows for what the client holds, the last of the table first. */
export function marketRows(markets: { producto: string }[]): MarketSheetOption[] {
  return buttonsMarket.filter(({ nameMarket }) => markets.some(({ producto }) => producto === nameMarket)).reverse();
}
