import { Directive } from '@angular/core';
import { InputFilter } from './input-filter';

/** A field without white space. */
@Directive({ selector: '[appIonSpace]', standalone: false })
export class IonMaskSpaceDirective extends InputFilter {
  protected filter(text: string): string {
    return text.replace(/\s/g, '');
  }
}
