import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/**
 * Takes refused characters out of what the client types or pastes; what stood in the field stays. It works on the
 * native field before its form control reads it, so that everybody sees the corrected text only.
 */
@Directive()
export abstract class InputFilter {
  protected readonly host = inject<ElementRef<HTMLElement & { type?: string }>>(ElementRef).nativeElement;
  /** The text before the entry, and where the caret stood. */
  private before = { text: '', caret: 0 };

  constructor() {
    const onBefore = (event: Event) => {
      // A word that is still being composed is one entry.
      if (!(event as InputEvent).isComposing) this.remember(event.target as HTMLInputElement);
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

  private remember({ value, selectionStart }: HTMLInputElement): void {
    this.before = { text: value, caret: selectionStart ?? value.length };
  }

  /** Gives whether there was something to correct. */
  private correct(field: HTMLInputElement): boolean {
    const { value } = field;
    // The entry ends at the caret, and begins where the caret was, or earlier where a keyboard has replaced a word.
    const end = field.selectionStart ?? value.length;
    let start = 0;
    while (start < Math.min(this.before.caret, end) && value[start] === this.before.text[start]) start++;
    const entry = this.filter(value.slice(start, end));
    const isCorrect = entry === value.slice(start, end);
    if (!isCorrect) {
      field.value = value.slice(0, start) + entry + value.slice(end);
      field.setSelectionRange(start + entry.length, start + entry.length);
    }
    this.remember(field);
    return !isCorrect;
  }
}
