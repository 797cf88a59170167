import { formatCurrency, formatNumber } from '@angular/common';
import { Pipe, PipeTransform } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { formatDate } from '@shared/utils/dates';

const { formats } = constants.config;
/** Amounts on screen look the same whatever the phone's language. */
const LOCALE = 'en-US';

/** What the bank sends as a number, or as its text; nothing when it can't be read. */
export function toNumber(value: unknown): number | undefined {
  const isEmpty = value == null || (typeof value === 'string' && value.trim() === '');
  const number = isEmpty || typeof value === 'boolean' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** An amount in pesos, `$1,234.50`; blank without one. Cents are always two digits, whatever the least that is asked for. */
@Pipe({ name: 'money', standalone: false })
export class MoneyPipe implements PipeTransform {
  transform(value: unknown, digits: string = formats.currency): string {
    const amount = toNumber(value);
    return amount === undefined ? '' : formatCurrency(amount, LOCALE, '$', 'COP', digits).replace(/\.\d$/, '$&0');
  }
}

/** A plain number, such as a quantity, or a share with its `%`; blank without one. */
@Pipe({ name: 'figure', standalone: false })
export class FigurePipe implements PipeTransform {
  transform(value: unknown, digits: string = formats.number, unit = ''): string {
    const figure = toNumber(value);
    return figure === undefined ? '' : formatNumber(figure, LOCALE, digits) + unit;
  }
}

/** A date of the bank's, in any of its forms, as `04/03/2024`; blank without one. */
@Pipe({ name: 'day', standalone: false })
export class DayPipe implements PipeTransform {
  transform(value: unknown, pattern?: string): string {
    return formatDate(value, pattern);
  }
}
