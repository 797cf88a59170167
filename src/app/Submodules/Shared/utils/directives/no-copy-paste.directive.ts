import { Directive } from '@angular/core';

/** Nothing leaves or enters the field through the clipboard. */
@Directive({
  selector: '[appNoCopyPaste]',
  standalone: false,
  host: {
    '(copy)': '$event.preventDefault()',
    '(cut)': '$event.preventDefault()',
    '(paste)': '$event.preventDefault()',
  },
})
export class NoCopyPasteDirective {}
