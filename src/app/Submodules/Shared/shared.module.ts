import { NgModule } from '@angular/core';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { BasicsModule } from './basics.module';
import { BonesComponent } from './components/bones/bones.component';
import { FieldComponent } from './components/field/field.component';
import { InputCurrencyComponent } from './components/input-currency/input-currency.component';
import { InputCurrencyFpvComponent } from './components/input-currency-fpv/input-currency-fpv.component';
import { InputNumberComponent } from './components/input-number/input-number.component';
import { InputSelectTransferComponent } from './components/input-select-transfer/input-select-transfer.component';
import { InputSelectComponent } from './components/input-select/input-select.component';
import { InputTextComponent } from './components/input-text/input-text.component';
import { LastConexionComponent } from './components/last-conexion/last-conexion.component';
import { MessageInfoComponent } from './components/message-info/message-info.component';
import { AmountDirective } from './utils/directives/amount.directive';
import { PipesModule } from './utils/pipes/pipes.module';

const fields = [
  InputCurrencyComponent,
  InputCurrencyFpvComponent,
  InputNumberComponent,
  InputSelectTransferComponent,
  InputSelectComponent,
  InputTextComponent,
];

const widgets = [BonesComponent, LastConexionComponent, MessageInfoComponent];

/** What every section's templates use. The form fields stay out of the sign-in, which has its own and has to be there at once. */
@NgModule({
  declarations: [...fields, ...widgets, AmountDirective, FieldComponent],
  imports: [BasicsModule, IonSelectOption],
  exports: [BasicsModule, PipesModule, IonSelectOption, FieldComponent, ...fields, ...widgets],
})
export class SharedModule {}
