import { Component } from '@angular/core';
import { ModalConditionsComponent } from '../modal-conditions/modal-conditions.component';

/** The terms and conditions in a sheet that the client leaves by "Cancelar". */
@Component({
  selector: 'app-modal-conditions-cancel',
  standalone: false,
  templateUrl: '../modal-conditions/modal-conditions.component.html',
  styleUrl: '../modal-conditions/modal-conditions.component.scss',
})
export class ModalConditionsCancelComponent extends ModalConditionsComponent {
  protected override readonly labelClose = 'general.config.labels.CANCEL';
}
