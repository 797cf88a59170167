import { NgModule } from '@angular/core';
import { BasicsModule } from '@shared/basics.module';
import { BalancesComponent } from './balances.component';
import { RingComponent } from './ring.component';

/** The ring, for the pages that draw one. */
@NgModule({
  declarations: [BalancesComponent, RingComponent],
  imports: [BasicsModule],
  exports: [BalancesComponent, RingComponent],
})
export class RingModule {}
