import { NgModule } from '@angular/core';
import { CommonsModule } from '@commons/commons.module';
import { ExtracSuccesModalComponent } from './extract-succes-modal/extract-succes-modal.component';

/** What no page of this section opens. */
@NgModule({ declarations: [ExtracSuccesModalComponent], imports: [CommonsModule] })
export class AccountUnopenedModule {}
