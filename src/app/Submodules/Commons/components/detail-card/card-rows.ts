import type { Type } from '@angular/core';
import { DayPipe, Digits, FigurePipe, MoneyPipe } from '@shared/utils/pipes/figures.pipe';

/** A line of a card: a value of the record with its label. */
export interface CardRow<T> {
  /** The language key of the label. */
  label: string;
  field: keyof T;
  /** How the value is written; without a format as it comes. */
  format?: (value: unknown) => string;
  /** The language key of the word behind the value. */
  unit?: (record: T) => string;
  /**
   * Where the row shows, if not always: "top" stands beside the title on wide screens, "wide" needs no tap there,
   * "open" only shows in an opened card, "narrow" only on narrow screens.
   */
  shown?: 'top' | 'wide' | 'open' | 'narrow';
  /** Leaves the row out for some records. */
  when?: (record: T) => boolean;
  /** What explains the label in a bubble. */
  about?: Type<unknown>;
  /** The value that people look for; at most one in a card. */
  isMain?: boolean;
  /** Whether the value is money that goes out. */
  isOut?: (record: T) => boolean;
}

export interface CardState {
  isOpen: boolean;
  isWide: boolean;
}

const [money, number, date] = [new MoneyPipe(), new FigurePipe(), new DayPipe()];

/** The formats of rows. */
export const amount = (digits: Digits) => (value: unknown) => money.transform(value, digits);
export const figure = (digits: Digits) => (value: unknown) => number.transform(value, digits);
export const rate =
  (digits: Digits = 'rate') =>
  (value: unknown) =>
    number.transform(value, digits, ' %');
export const day = (pattern?: string) => (value: unknown) => date.transform(value, pattern);

/** The rows that a card shows now: those beside its title, and those below. */
export function cardRows<T>(rows: readonly CardRow<T>[], record: T, { isOpen, isWide }: CardState) {
  const drawn = rows.filter(({ shown, when }) => {
    const isPlaced = { top: true, wide: isOpen || isWide, open: isOpen, narrow: !isWide };
    return (!shown || isPlaced[shown]) && (when?.(record) ?? true);
  });
  return {
    top: drawn.filter(({ shown }) => isWide && shown === 'top'),
    body: drawn.filter(({ shown }) => !isWide || shown !== 'top'),
  };
}

/** What stands in a row. */
export function textOf<T>({ field, format }: CardRow<T>, record: T): string {
  const value = record[field];
  return format ? format(value) : String(value ?? '');
}
