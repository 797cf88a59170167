import { Directive } from '@angular/core';
import { InputFilter } from './input-filter';

/** Letters and white space only; a field of the class "customName" takes ñ as well. */
@Directive({ selector: '[appIonMaskTextInput]', standalone: false })
export class IonMaskTextInputDirective extends InputFilter {
  protected filter(text: string): string {
    if (this.host.type !== 'text') return text;
    return text.replace(this.host.className.includes('customName') ? /[^A-Za-zñÑ\s]/g : /[^A-Za-z\s]/g, '');
  }
}
