import { Directive } from '@angular/core';
import { plainLetters } from '../texts';
import { InputFilter } from './input-filter';

/** Letters and white space only, without accents; a field of the class "customName" takes ñ as well. */
@Directive({ selector: '[appIonMaskTextInput]', standalone: false })
export class IonMaskTextInputDirective extends InputFilter {
  protected filter(text: string): string {
    if (this.host.type !== 'text') return text;
    return plainLetters(text, this.host.className.includes('customName') ? 'ñÑ' : '');
  }
}
