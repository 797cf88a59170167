import { signal } from '@angular/core';

/** A text of a page or service: its key in the language file and, once loaded, the text itself. */
export interface TextEntry {
  readonly code: string;
  text: string;
}

/** The texts of one unit, under names of its own. */
export type TextMap<K extends string = string> = Record<K, TextEntry>;

/** An entry of a list with a text beside fields of its owner's. */
export interface TextItem {
  labelCode?: string;
  text: string;
}

class ReactiveText implements TextEntry {
  private readonly value = signal('');

  constructor(readonly code: string) {}

  get text(): string {
    return this.value();
  }

  set text(text: string) {
    this.value.set(text);
  }
}

/** Makes a text map from names and keys. Templates that read a `text` follow it when it arrives. */
export function textMap<K extends string>(codes: Record<K, string>): TextMap<K> {
  return Object.fromEntries(
    Object.entries<string>(codes).map(([name, code]) => [name, new ReactiveText(code)]),
  ) as unknown as TextMap<K>;
}
