/*
 * Sets up the opening of a fund as two pages of its own followed by the shared payment steps.
 * OpeningService carries the data from one step to the next, and the configuration here tells the
 * shared steps what to show from it.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PaymentModule } from '@commons/components/transfers/payment/payment.module';
import { paymentSteps } from '@commons/components/transfers/payment/payment-steps';
import { hasFund, hasOpening, OpeningData, OpeningService } from '@shared/services/transactions/opening.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { OpeningAmmountPage } from './ammount/opening-ammount.page';
import { OpeningFundPage } from './funds/opening-fund.page';

/**
 * The type argument ties the summary to the data of an opening, and hasOpening is the test handed
 * over for it. The summary reads fund, amount and account without checks, so all three must be
 * present by then.
 */
const payment = paymentSteps<OpeningData>(
  {
    flow: OpeningService,
    summary: ({ fund, amount, account }) => ({
      amount,
      digits: 'amounts',
      rows: [
        ['transactions.fic.labels.opening.confirm.FUND', fund.fundName],
        ['transactions.fic.labels.opening.confirm.ACCOUNT', account.name],
      ],
      closingTime: fund.closingTime,
    }),
    texts: {
      step: 'transactions.fic.labels.opening.confirm.STEP',
      back: 'transactions.fic.labels.opening.confirm.BACK',
      title: 'transactions.fic.labels.opening.confirm.TITLE',
      amount: 'transactions.fic.labels.opening.confirm.AMOUNT',
      note: 'transactions.fic.labels.opening.confirm.NOTE',
      pay: 'transactions.fic.labels.opening.confirm.PAY',
    },
    back: constants.endpoints.transactions.fic.opening.ammount,
    step: 2,
    compactFrom: 240,
    ids: { headers: 'opening', pay: 'btn_next_pse', back: 'btn_back' },
  },
  hasOpening,
);

/**
 * The amount page reads the fund as it is built, hence its guard. The payment routes are spread in
 * before the wildcard, as the router takes the first match and would otherwise send them back to
 * funds.
 */
const routes: Routes = [
  { path: 'funds', component: OpeningFundPage },
  { path: 'ammount', component: OpeningAmmountPage, canActivate: [openStep(OpeningService, hasFund)] },
  ...payment,
  { path: '**', redirectTo: 'funds' },
];

/** The opening of a fund. */
@NgModule({
  declarations: [OpeningAmmountPage, OpeningFundPage],
  imports: [PaymentModule, RouterModule.forChild(routes)],
})
export class OpeningFicPageModule {}
