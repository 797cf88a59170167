import { groupOf } from '@shared/services/position/product-groups';
import { constants } from '@shared/utils/config/constants';

const { endpoints } = constants;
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
  { text: 'menu.markets.FIXED', nameMarket: names.FIXED, path: endpoints.consolidated_movements_fixed },
  { text: 'menu.markets.VARIABLE', nameMarket: names.VARIABLE, path: endpoints.consolidated_movements_variable },
  { text: 'menu.markets.OPERATIONS', nameMarket: names.OPERATIONS, path: endpoints.consolidated_movements_liquidity },
  { text: 'menu.markets.PORTFOLIO', nameMarket: names.PORTFOLIO, path: endpoints.consolidated_movements_portfolio },
  { text: 'menu.markets.DERIVATIVES', nameMarket: names.DERIVATIVES, path: endpoints.consolidated_movements_derivates },
  {
    text: 'menu.markets.CURRENCIES',
    nameMarket: names.CURRENCIES,
    path: endpoints.consolidated_movements_foreign_exchange,
  },
  { text: 'menu.markets.FPV', nameMarket: names.FPV, path: endpoints.consolidated_movements_fpv },
  { text: 'menu.markets.FIC', nameMarket: names.FIC, path: endpoints.consolidated_movements_fic },
];

/** The rows for what the client holds, the last of the table first. */
export function marketRows(markets: { producto: string }[]): MarketSheetOption[] {
  return buttonsMarket.filter(({ nameMarket }) => groupOf(markets, nameMarket)).reverse();
}
