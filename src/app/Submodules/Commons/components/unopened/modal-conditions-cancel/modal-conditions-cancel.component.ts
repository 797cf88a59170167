import { Component } from '@angular/core';
import { ModalConditionsComponent } from '../../dialogs/modal-conditions/modal-conditions.component';

/** The terms and conditions in a sheet that the client leaves by "Cancelar". */
@Component({
  selector: 'app-modal-conditions-cancel',
  standalone: false,
  templateUrl: '../../dialogs/modal-conditions/modal-conditions.component.html',
  styleUrl: '../../dialogs/modal-conditions/modal-conditions.component.scss',
})
export class ModalConditionsCancelComponent extends ModalConditionsComponent {
  protected override readonly labelClose = 'general.config.labels.CANCEL';
}
