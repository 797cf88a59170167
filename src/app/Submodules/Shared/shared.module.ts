import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ControlsModule } from './controls.module';

const widgets: never[] = [];
const directives: never[] = [];

/** What every section's templates use: the form widgets, the input directives, controls, forms, links and texts. */
@NgModule({
  declarations: [...widgets, ...directives],
  imports: [CommonModule, ReactiveFormsModule, RouterModule, TranslatePipe, ControlsModule],
  exports: [CommonModule, ReactiveFormsModule, RouterModule, TranslatePipe, ControlsModule, ...widgets, ...directives],
})
export class SharedModule {}
