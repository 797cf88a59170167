import { Directive } from '@angular/core';

/**
 * A text or password without blanks at its ends. They go when the client leaves the field or presses Enter: words are typed
 * one by one.
 */
@Directive({
  selector: '[appIonMaskInput]',
  standalone: false,
  host: { '(change)': 'trim($event)', '(focusout)': 'trim($event)' },
})
export class IonMaskInputDirective {
  protected trim({ target }: Event): void {
    const field = target as HTMLInputElement;
    const value = field.value.trim();
    if (!['text', 'password'].includes(field.type) || value === field.value) return;
    field.value = value;
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
}
