import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { CommonsModule } from '@commons/commons.module';
import { DocumentsComponentsModule } from '../../components/documents-components.module';
import { ExtractsPage } from './extracts.page';

@NgModule({
  declarations: [ExtractsPage],
  imports: [CommonsModule, DocumentsComponentsModule, RouterModule.forChild([{ path: '', component: ExtractsPage }])],
})
export class ExtractsPageModule {}
