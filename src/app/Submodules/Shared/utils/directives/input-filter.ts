import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/**
 * Takes refused characters out of a field while the client types or pastes. It works on the native field before its
 * form control reads it, so that everybody sees the corrected text only.
 */
@Directive()
export abstract class InputFilter {
  protected readonly host = inject<ElementRef<HTMLElement & { type?: string }>>(ElementRef).nativeElement;

  constructor() {
    const onInput = (event: Event) => {
      // A keyboard that is still composing a word would insert it again after a correction.
      if (!(event as InputEvent).isComposing) this.correct(event.target as HTMLInputElement);
    };
    const onComposed = ({ target }: Event) => {
      if (this.correct(target as HTMLInputElement)) target!.dispatchEvent(new Event('input', { bubbles: true }));
    };
    const listeners = [
      ['input', onInput],
      ['compositionend', onComposed],
    ] as const;
    for (const [type, listener] of listeners) this.host.addEventListener(type, listener, { capture: true });
    inject(DestroyRef).onDestroy(() => {
      for (const [type, listener] of listeners) this.host.removeEventListener(type, listener, { capture: true });
    });
  }

  /** The text without its refused characters. */
  protected abstract filter(text: string): string;

  /** Gives whether there was something to correct. */
  private correct(field: HTMLInputElement): boolean {
    const corrected = this.filter(field.value);
    if (corrected === field.value) return false;
    const caret = this.filter(field.value.slice(0, field.selectionStart ?? field.value.length)).length;
    field.value = corrected;
    field.setSelectionRange(caret, caret);
    return true;
  }
}
