import { Directive } from '@angular/core';
import { fieldText } from './entry';

/** A number, or the beginning of one: "12." is on the way to "12.5". */
const NUMBER = /^\+?(\d+\.?\d*)?$/;

/** Refuses what would leave something else than a number in the field. */
@Directive({ selector: '[appOnlyNumbers]', standalone: false, host: { '(beforeinput)': 'judge($event)' } })
export class OnlyNumbersDirective {
  protected judge(event: InputEvent): void {
    const field = event.target as HTMLInputElement;
    const { text, caret } = fieldText(field);
    const after = text.slice(0, caret) + (event.data ?? '') + text.slice(field.selectionEnd ?? caret);
    if (event.data && !NUMBER.test(after)) event.preventDefault();
  }
}
