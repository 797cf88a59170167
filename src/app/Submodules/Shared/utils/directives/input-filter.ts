import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/**
 * Takes refused characters out of a field of the interface kit while the client types or pastes.
 * It works on the native field before the kit reads it, so that everybody sees the corrected text only.
 */
@Directive()
export abstract class InputFilter {
  protected readonly host = inject<ElementRef<HTMLElement & { type?: string }>>(ElementRef).nativeElement;

  constructor() {
    const correct = (event: Event) => this.correct(event.target as HTMLInputElement);
    this.host.addEventListener('input', correct, { capture: true });
    inject(DestroyRef).onDestroy(() => this.host.removeEventListener('input', correct, { capture: true }));
  }

  /** The text without its refused characters. */
  protected abstract filter(text: string): string;

  private correct(field: HTMLInputElement): void {
    const corrected = this.filter(field.value);
    if (corrected === field.value) return;
    const caret = this.filter(field.value.slice(0, field.selectionStart ?? field.value.length)).length;
    field.value = corrected;
    field.setSelectionRange(caret, caret);
  }
}
