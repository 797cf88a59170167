import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MaskedField } from '../input-number/masked-field';

/** The number field of the forms for an account that is used once. */
@Component({
  selector: 'app-input-textvalid',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div [class]="'frame ' + cssClass()" [style]="inputError()">
      <input
        #field
        appIonMask
        appNoCopyPaste
        autocomplete="off"
        [attr.aria-label]="label()"
        [formControl]="control()"
        [type]="inputType()"
        [attr.name]="id()"
        [maxlength]="maxLength()"
        (focus)="visit(inputControl())"
      />
    </div>
  `,
  styleUrl: '../input-number/framed-field.scss',
})
export class InputTextValidComponent extends MaskedField {
  readonly control = input.required<FormControl<string | null>>();
  /** The control that the first visit marks. */
  readonly inputControl = input<FormControl>();
  readonly maxLength = input(100);
  readonly id = input<string>();
}
