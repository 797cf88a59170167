import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslatePipe } from '@ngx-translate/core';
import { ButtonGenericComponent } from './components/button-generic/button-generic.component';
import { CloseComponent } from './components/close/close.component';
import { DialogCardComponent } from './components/dialog-card/dialog-card.component';
import { FigureComponent } from './components/figure/figure.component';
import { ListSheetComponent } from './components/list-sheet/list-sheet.component';
import { MessageErrorMoventsComponent } from './components/message-error-movents/message-error-movents.component';
import { MessageErrorComponent } from './components/message-error/message-error.component';
import { MessageWarningComponent } from './components/message-warning/message-warning.component';
import { NoticeComponent } from './components/notice/notice.component';
import { PageHeaderComponent } from './components/page-header/page-header.component';
import { SheetComponent } from './components/sheet/sheet.component';
import { IonMaskSpaceDirective } from './utils/directives/ion-mask-space.directive';
import { IonMaskTextInputDirective } from './utils/directives/ion-mask-text-input.directive';
import { IonMaskDirective } from './utils/directives/ion-mask.directive';
import { ManagedTextDirective } from './utils/directives/managed-text.directive';
import { NoCopyPasteDirective } from './utils/directives/no-copy-paste.directive';
import { ScrolledPastDirective } from './utils/directives/scrolled-past.directive';
import { DayPipe, FigurePipe, MoneyPipe } from './utils/pipes/figures.pipe';

const declarations = [
  ButtonGenericComponent,
  CloseComponent,
  DialogCardComponent,
  FigureComponent,
  ListSheetComponent,
  MessageErrorComponent,
  MessageErrorMoventsComponent,
  MessageWarningComponent,
  NoticeComponent,
  PageHeaderComponent,
  SheetComponent,
  IonMaskDirective,
  IonMaskSpaceDirective,
  IonMaskTextInputDirective,
  ManagedTextDirective,
  NoCopyPasteDirective,
  ScrolledPastDirective,
  DayPipe,
  FigurePipe,
  MoneyPipe,
];
const facilities = [CommonModule, ReactiveFormsModule, RouterModule, TranslatePipe, IonModal];

/** What every template uses, the sign-in's included: buttons, headers, sheets, messages, figures, input rules, forms, links and texts. */
@NgModule({
  declarations,
  imports: facilities,
  exports: [...facilities, ...declarations],
})
export class BasicsModule {}
