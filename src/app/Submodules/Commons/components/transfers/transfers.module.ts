import { NgModule } from '@angular/core';
import { SharedModule } from '@shared/shared.module';
import { AccountFieldComponent } from './account-form/account-field.component';
import { AccountFormComponent } from './account-form/account-form.component';
import { AccountFpvComponent } from './account-fpv/account-fpv.component';
import { BankStepComponent } from './bank-step/bank-step.component';
import { ChargeFactsComponent } from './charge-facts.component';
import { ChargeDirective } from './charge.directive';
import { ChoiceCardComponent } from './choice-card/choice-card.component';
import { FlowStepComponent } from './flow-step/flow-step.component';
import { FundTransactionFICComponent } from './fund-card/fund-card.component';
import { HeaderTransferRetirosComponent } from './flow-step/header-transfer-retiros.component';
import { HeaderSimpleTransferComponent, HeaderTransferComponent } from './flow-step/headers';
import { ModalAccountExistComponent } from './modal-account-exist/modal-account-exist.component';
import { OutcomeComponent } from './outcome/outcome.component';
import { PayeeComponent } from './payee/payee.component';
import { FundDescriptionComponent } from './fund-opening/fund-description.component';
import { FundOpeningComponent } from './fund-opening/fund-opening.component';
import { ModalOpeningDescriptionComponent } from './fund-opening/modal-opening-description.component';
import { SwitchComponent } from './switch/switch.component';
import { TitleCardComponent } from './title-card/title-card.component';
import { TransferSheetComponent } from './transfer-sheet/transfer-sheet.component';

const widgets = [
  AccountFormComponent,
  AccountFpvComponent,
  BankStepComponent,
  ChargeDirective,
  ChargeFactsComponent,
  ChoiceCardComponent,
  FlowStepComponent,
  FundOpeningComponent,
  FundTransactionFICComponent,
  HeaderTransferComponent,
  HeaderTransferRetirosComponent,
  HeaderSimpleTransferComponent,
  ModalAccountExistComponent,
  OutcomeComponent,
  PayeeComponent,
  SwitchComponent,
  TitleCardComponent,
  TransferSheetComponent,
];

/** What the steps of every flow that moves money are made of. */
@NgModule({
  declarations: [...widgets, AccountFieldComponent, FundDescriptionComponent, ModalOpeningDescriptionComponent],
  imports: [SharedModule],
  exports: [SharedModule, ...widgets],
})
export class TransfersModule {}
