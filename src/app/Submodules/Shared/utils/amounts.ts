import type { MaskitoOptions } from '@maskito/core';
import { maskitoNumber, maskitoParseNumber, maskitoStringifyNumber, type MaskitoNumberParams } from '@maskito/kit';
import { CustomCurrencyMaskConfig } from './config/currency-mask';

/** What a field may choose about its amounts. */
export interface AmountFormat {
  prefix?: string;
  /** Number of decimals. */
  precision?: number;
  /** Most characters that can be typed, separators included. */
  maxLength?: number;
}

function params({ prefix, precision }: AmountFormat): MaskitoNumberParams {
  const digits = precision ?? CustomCurrencyMaskConfig.precision;
  return {
    prefix: prefix ?? CustomCurrencyMaskConfig.prefix,
    thousandSeparator: CustomCurrencyMaskConfig.thousands,
    decimalSeparator: CustomCurrencyMaskConfig.decimal,
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
    // Keeps the minus sign out. Other bounds would change what the client types.
    min: 0,
  };
}

/**
 * Turns entered text into the field's own notation. A typed "." is meant as the decimal separator; pasted amounts come
 * in both notations, and their last separator is the decimal one when at most two digits follow it.
 */
export function toTypedNotation(text: string): string {
  if (text === '.') return ',';
  const amount = text.replace(/[^\d.,]/g, '');
  const [, whole, decimals] = /^(.*)[.,](\d{1,2})$/.exec(amount) ?? [undefined, amount, ''];
  const digits = whole.replace(/[.,]/g, '');
  return text.length < 2 ? text : decimals ? `${digits},${decimals}` : digits;
}

/** The input mask of an amount field. */
export function amountMask(format: AmountFormat): MaskitoOptions {
  const mask = maskitoNumber(params(format));
  const { maxLength = Infinity } = format;
  return {
    ...mask,
    preprocessors: [
      ({ elementState, data }, action) => ({ elementState, data: action === 'insert' ? toTypedNotation(data) : data }),
      ...(mask.preprocessors ?? []),
    ],
    postprocessors: [
      ...(mask.postprocessors ?? []),
      // Too long an entry is refused as a whole: a cut amount would be another amount.
      (state, before) => (state.value.length > Math.max(maxLength, before.value.length) ? before : state),
    ],
  };
}

/** The field's text for an amount, rounded as the app's other amounts are: 1.15 × 100 is 115, not 114.99. */
export function formatAmount(amount: number | null | undefined, format: AmountFormat): string {
  const settings = params(format);
  const digits = settings.maximumFractionDigits;
  const rounded = amount == null ? null : Number(`${Math.round(Number(`${amount}e${digits}`))}e-${digits}`);
  return maskitoStringifyNumber(rounded, settings);
}

/** The number in a field's text; null when the field holds none. */
export function parseAmount(text: string): number | null {
  const amount = maskitoParseNumber(text, { decimalSeparator: CustomCurrencyMaskConfig.decimal });
  return Number.isNaN(amount) ? null : amount;
}
