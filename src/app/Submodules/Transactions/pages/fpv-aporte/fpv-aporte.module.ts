/*
 * Wires the contribution to the pension fund into lazy-loadable child routes: amount,
 * certification, then the shared payment steps. Each later stage depends on data that the earlier
 * ones left in `ContributionService`, which the guard conditions `hasAmount` and `hasDeclaration`
 * stand for. Unknown paths lead back to the amount.
 */
import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PaymentModule } from '@commons/components/transfers/payment/payment.module';
import { paymentSteps } from '@commons/components/transfers/payment/payment-steps';
import {
  ContributionData,
  ContributionService,
  hasAmount,
  hasDeclaration,
} from '@shared/services/transactions/contribution.service';
import { constants } from '@shared/utils/config/constants';
import { openStep } from '@shared/utils/models/transactions/step.guard';
import { TransactionsFpvPage } from './ammount/ammount.page';
import { TransactionFpvCertificationPage } from './certification/certification.page';

/** Every contribution goes into this portfolio first. */
const PORTFOLIO = 'Portafolio Recaudador';

/**
 * Adapts the shared payment steps to this flow. They count from step 3, because amount and
 * certification come before them, and their way back leads to the certification.
 */
const payment = paymentSteps<ContributionData>(
  {
    flow: ContributionService,
    // Built from the flow's data; the portfolio row is the same constant whatever the client
    // chose.
    summary: ({ ammount, account, closingTime }) => ({
      amount: ammount,
      rows: [
        ['ALTERNATIVE', PORTFOLIO],
        ['ACCOUNT', account.name],
      ],
      closingTime,
    }),
    texts: 'transactions.fpv.labels.confirmation',
    back: constants.endpoints.transactions.fpv.contributions.certification,
    step: 3,
    hasLastLook: true,
    ids: { headers: 'contribution', pay: 'btn-next-contribution', back: 'btn-back-contribution' },
  },
  hasDeclaration,
);

/**
 * The router takes the first match, so the wildcard has to stay last: placed before `payment`, it
 * would swallow those routes.
 */
const routes: Routes = [
  { path: 'ammount', component: TransactionsFpvPage },
  {
    path: 'certification',
    component: TransactionFpvCertificationPage,
    canActivate: [openStep(ContributionService, hasAmount)],
  },
  ...payment,
  { path: '**', redirectTo: 'ammount' },
];

/** The contribution to the pension fund. */
@NgModule({
  declarations: [TransactionFpvCertificationPage, TransactionsFpvPage],
  imports: [PaymentModule, RouterModule.forChild(routes)],
})
export class FpvPageModule {}
