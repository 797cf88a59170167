/*
 * Declares and exports the choice components from one array, so a component added to it is at once
 * usable in the modules that import this one.
 */
import { NgModule } from '@angular/core';
import { SharedModule } from '@shared/shared.module';
import { PeriodicityComponent } from './periodicity/periodicity.component';
import { RadioOptionsComponent } from './radio-options/radio-options.component';
import { SelectorComponent } from './selector/selector.component';

const components = [PeriodicityComponent, RadioOptionsComponent, SelectorComponent];

/** The parts of the statements page. */
@NgModule({
  declarations: components,
  imports: [SharedModule],
  exports: components,
})
export class DocumentsComponentsModule {}
