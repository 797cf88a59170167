import { formatCurrency, formatNumber } from '@angular/common';
import { Pipe, PipeTransform } from '@angular/core';
import { formatDate } from '@shared/utils/dates';

/** Amounts on screen look the same whatever the phone's language. */
const LOCALE = 'en-US';
/** Least whole digits, least and most decimals. */
const DIGITS = {
  /** Cents only where there are any. */
  amounts: '1.0-2',
  currency: '1.2-2',
  number: '1.0-6',
  percent: '1.2-2',
  percentThree: '1.3-3',
  rate: '1.0-3',
  whole: '1.0-0',
} as const;
/** How a figure is written. */
export type Digits = keyof typeof DIGITS;

/** What the bank sends as a number, or as its text; nothing when it can't be read. */
export function toNumber(value: unknown): number | undefined {
  const isEmpty = value == null || (typeof value === 'string' && value.trim() === '');
  const number = isEmpty || typeof value === 'boolean' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** An amount in pesos, `$1,234.50`; blank without one. Cents are always two digits, whatever the least that is asked for. */
@Pipe({ name: 'money', standalone: false })
export class MoneyPipe implements PipeTransform {
  transform(value: unknown, digits: Digits = 'currency'): string {
    const amount = toNumber(value);
    return amount === undefined
      ? ''
      : formatCurrency(amount, LOCALE, '$', 'COP', DIGITS[digits]).replace(/\.\d$/, '$&0');
  }
}

/** A plain number, such as a quantity, or a share with its `%` in the same line; blank without one. */
@Pipe({ name: 'figure', standalone: false })
export class FigurePipe implements PipeTransform {
  transform(value: unknown, digits: Digits = 'number', unit = ''): string {
    const figure = toNumber(value);
    return figure === undefined ? '' : formatNumber(figure, LOCALE, DIGITS[digits]) + unit.replace(' ', '\u00a0');
  }
}

/** A date of the bank's, in any of its forms, as `04/03/2024`; blank without one. */
@Pipe({ name: 'day', standalone: false })
export class DayPipe implements PipeTransform {
  transform(value: unknown, pattern?: string): string {
    return formatDate(value, pattern);
  }
}
