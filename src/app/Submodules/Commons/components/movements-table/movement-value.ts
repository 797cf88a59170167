import { DayPipe, Digits, FigurePipe, MoneyPipe } from '@shared/utils/pipes/figures.pipe';

/** Something that a list tells of each movement. */
export interface MovementValue<T> {
  /** The language key of its title. */
  title: string;
  field: keyof T;
  type: 'text' | 'capitals' | 'date' | 'money' | 'number' | 'percent';
  /** For numbers that are not written as usual. */
  digits?: Digits;
  /** The amount that counts. */
  isStrong?: boolean;
  /** Which amounts are red; none without it. */
  isRed?: (amount: number) => boolean;
}

export const isBelowZero = (amount: number) => amount < 0;

/** A value as the client reads it; blank when it can't be read. */
export function textOf<T>(movement: T, { field, type, digits }: Omit<MovementValue<T>, 'title'>): string {
  const value = movement[field];
  switch (type) {
    case 'date':
      return new DayPipe().transform(value);
    case 'money':
      return new MoneyPipe().transform(value, digits);
    case 'number':
      return new FigurePipe().transform(value, digits);
    case 'percent':
      return new FigurePipe().transform(value, digits ?? 'percent', ' %');
    case 'capitals':
      return String(value ?? '').toUpperCase();
    case 'text':
      return String(value ?? '');
  }
}

/** Whether the movement's value stands there in red. */
export function isRed<T>(movement: T, { field, isRed }: MovementValue<T>): boolean {
  return movement[field] != null && !!isRed?.(Number(movement[field]));
}
