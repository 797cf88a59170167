import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MaskedField } from './masked-field';

/** A field for a document or account number. */
@Component({
  selector: 'app-input-number',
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
        [formControl]="inputControl()"
        [type]="inputType()"
        [maxlength]="maxLength() ?? null"
        (focus)="visit(inputControl())"
      />
    </div>
  `,
  styleUrl: './framed-field.scss',
})
export class InputNumberComponent extends MaskedField {
  readonly inputControl = input.required<FormControl<string | null>>();
  readonly maxLength = input<number>();
}
