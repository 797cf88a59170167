import { Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MaskedField } from '../../input-number/masked-field';

/** The number field of the forms for an account that is used once. */
@Component({
  selector: 'app-input-textvalid',
  standalone: false,
  templateUrl: '../../input-number/masked-field.html',
})
export class InputTextValidComponent extends MaskedField {
  readonly control = input.required<FormControl<string | null>>();
  readonly inputControl = input<FormControl>();
  readonly maxLength = input(100);
  protected readonly bound = this.control;
}
