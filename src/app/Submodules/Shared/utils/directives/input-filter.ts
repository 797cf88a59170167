import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { FieldText, fieldText, findEntry } from './entry';

/**
 * Takes refused characters out of what the client types or pastes; what stood in the field stays. It works on the
 * native field before its form control reads it, so that everybody sees the corrected text only.
 */
@Directive()
export abstract class InputFilter {
  protected readonly host = inject<ElementRef<HTMLElement & { type?: string }>>(ElementRef).nativeElement;
  private before: FieldText = { text: '', caret: 0 };

  constructor() {
    const onBefore = (event: Event) => {
      // A word that is still being composed is one entry.
      if (!(event as InputEvent).isComposing) this.before = fieldText(event.target as HTMLInputElement);
    };
    const onInput = (event: Event) => {
      // A keyboard that is still composing a word would insert it again after a correction.
      if (!(event as InputEvent).isComposing) this.correct(event.target as HTMLInputElement);
    };
    const onComposed = ({ target }: Event) => {
      if (this.correct(target as HTMLInputElement)) target!.dispatchEvent(new Event('input', { bubbles: true }));
    };
    const listeners = [
      ['beforeinput', onBefore],
      ['compositionstart', onBefore],
      ['input', onInput],
      ['compositionend', onComposed],
    ] as const;
    for (const [type, listener] of listeners) this.host.addEventListener(type, listener, { capture: true });
    inject(DestroyRef).onDestroy(() => {
      for (const [type, listener] of listeners) this.host.removeEventListener(type, listener, { capture: true });
    });
  }

  /** The entered text without its refused characters. */
  protected abstract filter(text: string): string;

  /** Gives whether there was something to correct. */
  private correct(field: HTMLInputElement): boolean {
    const { value } = field;
    const [start, end] = findEntry(this.before, field);
    const entry = this.filter(value.slice(start, end));
    const isCorrect = entry === value.slice(start, end);
    if (!isCorrect) {
      field.value = value.slice(0, start) + entry + value.slice(end);
      field.setSelectionRange(start + entry.length, start + entry.length);
    }
    this.before = fieldText(field);
    return !isCorrect;
  }
}
