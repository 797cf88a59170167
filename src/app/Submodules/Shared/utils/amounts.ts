import type { MaskitoOptions, MaskitoPostprocessor, MaskitoPreprocessor } from '@maskito/core';
import { maskitoNumber, maskitoParseNumber, maskitoStringifyNumber, type MaskitoNumberParams } from '@maskito/kit';
import { CustomCurrencyMaskConfig } from './config/currency-mask';

/** What a field may choose about its amounts. */
export interface AmountFormat {
  prefix?: string;
  /** Number of decimals. */
  precision?: number;
  /** Most characters that can be typed, separators included. */
  maxLength?: number;
  /** A share in percent: it has no thousands. */
  isShare?: boolean;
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

/** Groups of thousands, with their points as the field reads them. */
const THOUSANDS = /^[1-9]\d{0,2}(,\d{3})+$/;

/**
 * A typed point parts the decimals, until a third digit follows it in a group that one to three digits began: "150.00"
 * is 150, "150.000" is 150 thousand. "1500.500" is neither, and its last digit is refused.
 */
function followTyping(): { before: MaskitoPreprocessor; after: MaskitoPostprocessor } {
  let typed = '';
  let isTyping = false;
  /** Where the last key left the field. A caret that was moved begins anew. */
  let left = '';
  const place = (value: string, selection: readonly number[]) => [value, ...selection].join();
  return {
    before: ({ elementState, data }, action) => {
      if (action === 'validation') return { elementState, data };
      isTyping = action === 'insert' && data.length === 1;
      if (!isTyping) return { elementState, data };
      const { value, selection } = elementState;
      if (left !== place(value, selection)) {
        const before = value.slice(0, selection[0]);
        // Two decimals that stand there already are decimals: they are no beginning of a group.
        typed = /,\d\d$/.test(before) ? before : before.replace(/[^\d,]/g, '');
      }
      typed += data;
      if (!THOUSANDS.test(typed) || !/,\d\d$/.test(value) || selection[0] !== value.length)
        return { elementState, data };
      const digits = value.replace(/[.,]/g, '');
      return { elementState: { value: digits, selection: [digits.length, digits.length] }, data };
    },
    after: (state) => {
      left = isTyping ? place(state.value, state.selection) : '';
      return state;
    },
  };
}

/** The largest amount for which the field has room; a number holds 15 digits for certain. */
export function largestAmount(format: AmountFormat): number {
  const { maxLength = Infinity, precision = CustomCurrencyMaskConfig.precision } = format;
  for (let digits = 15; digits > 0; digits--) {
    const amount = Number(`${'9'.repeat(digits)}e-${precision}`);
    if (formatAmount(amount, format).length <= maxLength) return amount;
  }
  return 0;
}

/** The input mask of an amount field. `onRefuse` hears of entries that are too long. */
export function amountMask(format: AmountFormat, onRefuse?: () => void): MaskitoOptions {
  const mask = maskitoNumber(params(format));
  const { maxLength = Infinity } = format;
  const typing = format.isShare ? undefined : followTyping();
  return {
    ...mask,
    preprocessors: [
      ({ elementState, data }, action) => ({ elementState, data: action === 'insert' ? toTypedNotation(data) : data }),
      ...(typing ? [typing.before] : []),
      ...(mask.preprocessors ?? []),
    ],
    postprocessors: [
      ...(mask.postprocessors ?? []),
      // Too long an entry is refused as a whole: a cut amount would be another amount.
      (state, before) => {
        if (state.value.length <= Math.max(maxLength, before.value.length)) return state;
        onRefuse?.();
        return before;
      },
      ...(typing ? [typing.after] : []),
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
