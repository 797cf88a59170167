import { Directive } from '@angular/core';

/** Nothing leaves or enters the field but by typing: not through the clipboard, and not dragged. */
@Directive({
  selector: '[appNoCopyPaste]',
  standalone: false,
  host: {
    '(copy)': '$event.preventDefault()',
    '(cut)': '$event.preventDefault()',
    '(paste)': '$event.preventDefault()',
    '(dragstart)': '$event.preventDefault()',
    '(drop)': '$event.preventDefault()',
  },
})
export class NoCopyPasteDirective {}
