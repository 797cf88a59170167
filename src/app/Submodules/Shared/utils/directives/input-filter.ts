import { DestroyRef, Directive, ElementRef, inject, input, output } from '@angular/core';
import { FieldText, fieldText, findEntry } from './entry';

/**
 * Takes refused characters out of what the client types or pastes; what stood in the field stays. It works on the
 * native field before its form control reads it, so that everybody sees the corrected text only.
 */
@Directive()
export abstract class InputFilter {
  protected readonly host = inject<ElementRef<HTMLElement & { type?: string }>>(ElementRef).nativeElement;
  /** The field before an entry; nothing before one that the browser makes by itself. */
  private before?: FieldText;
  /** The same, or the field when it last had room for a word that is being composed. */
  private fitting?: FieldText;

  /** For how many characters the field has room. The browser's own limit would cut a number to another one. */
  readonly room = input<number>();
  /** Whether the last entry was refused for want of room. */
  readonly tooLong = output<boolean>();

  constructor() {
    const onBefore = (event: Event) => {
      // A word that is still being composed is one entry.
      if (!(event as InputEvent).isComposing) this.before = this.fitting = fieldText(event.target as HTMLInputElement);
    };
    const onInput = (event: Event) => {
      const field = event.target as HTMLInputElement;
      // A keyboard that is still composing a word would insert it again after a correction.
      if (!(event as InputEvent).isComposing) this.correct(field);
      else if (this.hasRoom(field.value)) this.fitting = fieldText(field);
    };
    const onComposed = ({ target }: Event) => {
      // This tells the form control. It is no entry for the filter.
      const event = new InputEvent('input', { bubbles: true, isComposing: true });
      if (this.correct(target as HTMLInputElement)) target!.dispatchEvent(event);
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

  private hasRoom(text: string): boolean {
    return this.filter(text).length <= Math.max(this.room() ?? Infinity, this.before?.text.length ?? 0);
  }

  /** Gives whether there was something to correct. */
  private correct(field: HTMLInputElement): boolean {
    const entered = field.value;
    const { before = EMPTY, fitting = EMPTY } = this;
    const hasRoom = this.hasRoom(entered);
    this.tooLong.emit(!hasRoom);
    if (!hasRoom) write(field, fitting);
    const { value } = field;
    const [start, end] = findEntry(before, field);
    const entry = this.filter(value.slice(start, end));
    const text = value.slice(0, start) + entry + value.slice(end);
    if (text !== value) write(field, { text, caret: start + entry.length });
    this.before = this.fitting = undefined;
    return field.value !== entered;
  }
}

const EMPTY: FieldText = { text: '', caret: 0 };

function write(field: HTMLInputElement, { text, caret }: FieldText): void {
  field.value = text;
  field.setSelectionRange(caret, caret);
}
