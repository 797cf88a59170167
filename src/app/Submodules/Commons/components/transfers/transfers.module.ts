import { NgModule } from '@angular/core';
import { SharedModule } from '@shared/shared.module';
import { AccountFieldComponent } from './account-form/account-field.component';
import { AccountFormComponent } from './account-form/account-form.component';
import { BankStepComponent } from './bank-step/bank-step.component';
import { ChoiceCardComponent } from './choice-card/choice-card.component';
import { FlowStepComponent } from './flow-step/flow-step.component';
import { FundTransactionFICComponent } from './fund-card/fund-card.component';
import { HeaderTransferRetirosComponent } from './flow-step/header-transfer-retiros.component';
import { HeaderSimpleTransferComponent, HeaderTransferComponent } from './flow-step/headers';
import { OutcomeComponent } from './outcome/outcome.component';
import { TransferSheetComponent } from './transfer-sheet/transfer-sheet.component';

const widgets = [
  AccountFormComponent,
  BankStepComponent,
  ChoiceCardComponent,
  FlowStepComponent,
  FundTransactionFICComponent,
  HeaderTransferComponent,
  HeaderTransferRetirosComponent,
  HeaderSimpleTransferComponent,
  OutcomeComponent,
  TransferSheetComponent,
];

/** What the steps of every flow that moves money are made of. */
@NgModule({
  declarations: [...widgets, AccountFieldComponent],
  imports: [SharedModule],
  exports: [SharedModule, ...widgets],
})
export class TransfersModule {}
