import { Directive } from '@angular/core';
import { InputFilter } from './input-filter';

/** Fields of the type "tel" take digits, those of the type "text" letters and digits, in upper case. */
@Directive({ selector: '[appIonMask]', standalone: false })
export class IonMaskDirective extends InputFilter {
  protected filter(text: string): string {
    if (this.host.type === 'tel') return text.replace(/[^0-9]/g, '');
    if (this.host.type === 'text') return text.replace(/[^A-Za-z0-9]/g, '').toUpperCase();
    return text;
  }
}
