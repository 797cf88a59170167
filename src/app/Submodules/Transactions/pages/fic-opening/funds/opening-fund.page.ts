/*
 * Fetches the funds that can be opened and shows a description sheet for the one the client asks
 * about. The list has three states: undefined before an answer, empty when the bank offers
 * nothing, and filled. Only the empty one brings up the notice, so a failed load is not mistaken
 * for an offer without funds.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import {
  ModalOpeningDescriptionComponent,
  OpeningDescription,
} from '@commons/components/transfers/fund-opening/modal-opening-description.component';
import { failed } from '@shared/services/http/http-custom.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { OpeningService } from '@shared/services/transactions/opening.service';
import { TransactionsService } from '@shared/services/transactions/transactions.service';
import { constants } from '@shared/utils/config/constants';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';
import { StepPage } from '@shared/utils/models/transactions/step-page';
import { titleCase } from '@shared/utils/texts';
import { firstValueFrom } from 'rxjs';

/** The first step of an opening: into which fund. */
@Component({
  selector: 'app-opening-fund',
  standalone: false,
  template: `
    <app-flow-step
      class="wide"
      ids="opening"
      [heading]="'transactions.fic.labels.opening.TITLE' | translate"
      [back]="'menu.tabs.PORTFOLIO' | translate"
      [flow]="opening"
      [step]="1"
      [steps]="3"
      [compactFrom]="240"
      [retry]="hasFailed() && getData"
      (goBack)="onGoBack()"
    >
      <div class="list">
        @for (fund of funds(); track fund.vchPortfolioCode) {
          <app-fund-opening [fund]="fund" (describe)="onDescribe(fund)" />
        } @empty {
          @if (funds()) {
            <app-notice>
              <p>{{ 'transactions.fic.labels.opening.NO_FUNDS' | translate }}</p>
            </app-notice>
          }
        }
      </div>
    </app-flow-step>
  `,
})
export class OpeningFundPage extends StepPage {
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  private readonly transactions = inject(TransactionsService);
  protected readonly opening = inject(OpeningService);
  /** The funds that suit the client; nothing before the bank has told. */
  protected readonly funds = signal<FicOpeningFund[] | undefined>(undefined);

  protected async load(): Promise<unknown[]> {
    // The service returns an observable; this takes its first value and then unsubscribes.
    const answer = await firstValueFrom(this.transactions.getFundsAvailable(constants.transactionType.OPENING));
    // An answer without a list is reported as useless, just like a failed one, and funds keeps its
    // earlier value. An empty list is truthy in JavaScript, so it passes as a proper answer and
    // leads to the notice.
    if (failed(answer) || !answer.openingFundList) return [answer];
    this.funds.set(answer.openingFundList);
    return [];
  }

  protected onGoBack(): void {
    // This first step leaves the flow altogether, so it goes through the router and not through
    // the service. The promise is dropped on purpose, as nothing waits for it.
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }

  /**
   * The sheet gets the whole fund plus a title made for reading; the fund's own name is left
   * unchanged.
   */
  protected async onDescribe(fund: FicOpeningFund): Promise<void> {
    const params: OpeningDescription = {
      fund,
      title: titleCase(fund.fundName),
      idButton: 'btn_invest',
    };
    await this.modals.openSheet(ModalOpeningDescriptionComponent, params);
  }
}
