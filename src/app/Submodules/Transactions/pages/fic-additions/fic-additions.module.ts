import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PaymentModule } from '@commons/components/transfers/payment/payment.module';
import { paymentSteps } from '@commons/components/transfers/payment/payment-steps';
import { AdditionData, AdditionService, hasAddition } from '@shared/services/transactions/addition.service';
import { constants } from '@shared/utils/config/constants';
import { AdditionsFundsPage } from './funds/additions-funds.page';
import { ChargesFicComponent } from './funds/charges-fic.component';
import { ModalChargesFicComponent } from './funds/modal-charges-fic.component';

const payment = paymentSteps<AdditionData>(
  {
    flow: AdditionService,
    summary: ({ fund, charge, amount, account }) => ({
      amount,
      rows: [
        ['transactions.fic.labels.additions.confirm.FUND', fund.fund],
        ['transactions.fic.labels.additions.confirm.CHARGE', charge.chargeNumber],
        ['transactions.fic.labels.additions.confirm.ACCOUNT', account.name],
      ],
      closingTime: fund.closingTime,
    }),
    texts: {
      step: 'transactions.fic.labels.additions.confirm.STEP',
      back: 'transactions.fic.labels.additions.confirm.BACK',
      title: 'transactions.fic.labels.additions.confirm.TITLE',
      amount: 'transactions.fic.labels.additions.confirm.AMOUNT',
      note: 'transactions.fic.labels.additions.confirm.NOTE',
      pay: 'transactions.fic.labels.additions.confirm.PAY',
    },
    back: constants.endpoints.transactions.fic.additions.home,
    step: 2,
    compactFrom: 180,
    hasLastLook: true,
    ids: { headers: 'additions', pay: 'btn_continue_addition', back: 'btn_back' },
  },
  hasAddition,
);

const routes: Routes = [
  { path: 'funds', component: AdditionsFundsPage },
  ...payment,
  { path: '**', redirectTo: 'funds' },
];

/** The addition to a fund. */
@NgModule({
  declarations: [AdditionsFundsPage, ChargesFicComponent, ModalChargesFicComponent],
  imports: [PaymentModule, RouterModule.forChild(routes)],
})
export class AdditionsPageModule {}
