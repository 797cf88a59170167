import { Component } from '@angular/core';
import { answerOf } from '@shared/services/http/http-custom.service';
import { constants } from '@shared/utils/config/constants';
import { PositionMarket } from '@shared/utils/models/position-market-simple';
import { DetailedPositionQuery } from '@shared/utils/models/position-query';
import { placeColor } from '../../components/ring/ring';
import { FicPositionFund, FicPositionReply } from '../../services/fund-position';

/** The client's collective funds: how they share the balance, and the way to each of them. */
@Component({
  selector: 'app-fic',
  standalone: false,
  template: `
    <app-position-frame
      [page]="this"
      [heading]="'fics.config.labels.TITLE' | translate"
      [balanceLabel]="'fics.config.labels.CURRENT_BALENCE' | translate"
      cssClass="page-body--list"
    >
      @if (dataMarket(); as funds) {
        <app-donut-chart [funds]="funds" [totalAmount]="dataBasicMarket()?.saldoActual" [dataDate]="dataDate()" />
        <div class="list">
          @for (fund of funds; track $index) {
            <app-fund [fund]="fund" [fundColor]="colorOf($index)" />
          }
        </div>
      }
    </app-position-frame>
  `,
})
export class FicComponent extends PositionMarket<FicPositionFund[]> {
  protected override readonly marketName = constants.config.markets.names.FIC;
  protected readonly colorOf = placeColor;

  protected override async ask(query: DetailedPositionQuery): Promise<FicPositionFund[] | undefined> {
    const reply = await answerOf(this.positionService.getInvestmentFundsDetailedPosition<FicPositionReply>(query));
    return reply?.informationFunds?.data ?? undefined;
  }
}
