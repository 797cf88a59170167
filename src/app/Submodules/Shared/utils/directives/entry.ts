/** A text field before an entry. */
export interface FieldText {
  text: string;
  caret: number;
}

export function fieldText({ value, selectionStart }: HTMLInputElement): FieldText {
  return { text: value, caret: selectionStart ?? value.length };
}

/**
 * Where in the field the last entry stands. It ends at the caret, and begins where the caret was, or earlier where a
 * keyboard has replaced a word.
 */
export function findEntry(before: FieldText, field: HTMLInputElement): [start: number, end: number] {
  const { value, selectionEnd } = field;
  // Text that was dragged into the field stays selected.
  const end = selectionEnd ?? value.length;
  let start = 0;
  while (start < Math.min(before.caret, end) && value[start] === before.text[start]) start++;
  return [start, end];
}
