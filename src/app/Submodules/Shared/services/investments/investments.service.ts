import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { MarketRoute, PositionService } from '../position/position.service';

const { endpoints } = constants;
const { names } = constants.config.markets;

/** The pages to which the rows of the position lead. */
@Injectable({ providedIn: 'root' })
export class InvestmentsService {
  private readonly position = inject(PositionService);

  /** A caller may change its copy. */
  getExtraDataMarkets(): Record<string, MarketRoute | undefined> {
    return {
      ...this.position.getExtraDataMarkets(),
      [names.OPERATIONS]: { url: endpoints.consolidated_position_liquidity, title: 'Operación de Liquidez' },
      [names.WARRANTIES]: { url: endpoints.consolidated_evolution, title: 'Garantías' },
    };
  }
}
