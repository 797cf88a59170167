import { NgModule } from '@angular/core';
import { SharedModule } from '@shared/shared.module';
import { IonMaskInputDirective } from '@shared/utils/unopened/ion-mask-input.directive';
import { OnlyNumbersDirective } from '@shared/utils/unopened/only-numbers.directive';
import { DisclaimerCausalComponent } from './disclaimer-causal/disclaimer-causal.component';
import { InputSelectHeaderComponent } from './input-select-header/input-select-header.component';
import { InputTextValidComponent } from './input-textvalid/input-textvalid.component';
import { QorStepsComponent } from './qor-steps/qor-steps.component';

const widgets = [
  DisclaimerCausalComponent,
  InputSelectHeaderComponent,
  InputTextValidComponent,
  IonMaskInputDirective,
  OnlyNumbersDirective,
  QorStepsComponent,
];

/** Widgets and fields that no page shows. */
@NgModule({ declarations: widgets, imports: [SharedModule], exports: widgets })
export class SharedUnopenedModule {}
