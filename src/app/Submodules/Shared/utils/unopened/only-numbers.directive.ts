import { Directive } from '@angular/core';
import { FieldText, fieldText } from '../directives/entry';

/** A number, or the beginning of one: "12." is on the way to "12.5". */
const NUMBER = /^\+?(\d+\.?\d*)?$/;

/** Refuses what would leave something else than a number in the field. */
@Directive({
  selector: '[appOnlyNumbers]',
  standalone: false,
  host: {
    '(beforeinput)': 'judge($event)',
    '(compositionstart)': 'onComposing($event)',
    '(compositionend)': 'onComposed($event)',
  },
})
export class OnlyNumbersDirective {
  /** The field before a keyboard began to compose. */
  private before: FieldText = { text: '', caret: 0 };

  protected judge(event: InputEvent): void {
    const field = event.target as HTMLInputElement;
    const { text, caret } = fieldText(field);
    const after = text.slice(0, caret) + (event.data ?? '') + text.slice(field.selectionEnd ?? caret);
    if (event.data && !NUMBER.test(after)) event.preventDefault();
  }

  protected onComposing({ target }: Event): void {
    this.before = fieldText(target as HTMLInputElement);
  }

  /** What phone keyboards compose can't be refused, only taken back. */
  protected onComposed({ target }: Event): void {
    const field = target as HTMLInputElement;
    if (NUMBER.test(field.value)) return;
    const { text, caret } = this.before;
    field.value = text;
    field.setSelectionRange(caret, caret);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
}
