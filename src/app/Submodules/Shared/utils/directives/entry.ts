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
  const { text, caret } = fieldText(field);
  let start = 0;
  while (start < Math.min(before.caret, caret) && text[start] === before.text[start]) start++;
  return [start, caret];
}
