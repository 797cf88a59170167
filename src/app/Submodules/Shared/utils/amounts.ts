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

/** The digits and signs of an entered amount. Colombians also write 1'500.000: that is a sign like the one after it. */
const amountIn = (text: string) => text.replace(/['’]/g, /[.,]/.exec(text)?.[0] ?? '.').replace(/[^\d.,]/g, '');

/**
 * One amount, perhaps with its currency around it. Digits that anything else parts are two numbers, or a date, and would
 * run together; "1.5 millones" is no 1.5.
 */
const ONE_AMOUNT = /^\D*(?:\d{1,3}(?:\s\d{3})+(?:[.,]\d*)?|[\d.,'’]*)(?!\s*mil)\D*$/i;

/** Groups of thousands, all with the same sign between them. */
const isGrouped = (text: string) => /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*$/.test(amountIn(text));

/**
 * Turns entered text into the field's own notation. A typed "." is meant as the decimal separator. Pasted amounts come in
 * both notations: unless their signs part thousands, the last one begins the decimals. Nothing for an amount with more
 * than two decimals, and for what is no single amount.
 */
export function toTypedNotation(text: string, isShare = false): string | undefined {
  if (text === '.') return ',';
  if (text.length < 2) return text;
  if (!ONE_AMOUNT.test(text)) return undefined;
  const amount = amountIn(text);
  const digits = (part: string) => part.replace(/[.,]/g, '');
  if (!isShare && isGrouped(amount)) return digits(amount);
  const [, whole, decimals] = /^(.*)[.,](\d*)$/.exec(amount) ?? [undefined, amount, ''];
  if (decimals.length > 2) return undefined;
  return decimals ? `${digits(whole)},${decimals}` : digits(whole);
}

/**
 * A typed point parts the decimals, until a third digit follows it in a group that one to three digits began: "150.00"
 * is 150, "150.000" is 150 thousand. "1500.500" and "150,000.500" are neither, and their last digit is refused. After a
 * digit without room (`stop`) all further ones are: the ".5" of an amount that is too long belongs to no shorter one.
 */
function followTyping(): { before: MaskitoPreprocessor; stop: () => void; after: MaskitoPostprocessor } {
  let typed = '';
  let isTyping = false;
  let isFull = false;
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
        isFull = false;
        const before = value.slice(0, selection[0]);
        // Two decimals that stand there already are decimals: they are no beginning of a group.
        typed = /,\d\d$/.test(before) ? `${before}.` : before.replace(/[^\d,]/g, '');
      }
      if (isFull) return { elementState, data: '' };
      typed += data;
      if (!isGrouped(typed) || !/,\d\d$/.test(value) || selection[0] !== value.length) return { elementState, data };
      const digits = value.replace(/[.,]/g, '');
      return { elementState: { value: digits, selection: [digits.length, digits.length] }, data };
    },
    stop: () => (isFull = isTyping),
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

/** The input mask of an amount field. `onRefuse` hears of entries that are too long, or that are no amount. */
export function amountMask(format: AmountFormat, onRefuse?: (why: 'tooLong' | 'noAmount') => void): MaskitoOptions {
  const mask = maskitoNumber(params(format));
  const { maxLength = Infinity, isShare } = format;
  const typing = isShare ? undefined : followTyping();
  let isReadable = true;
  const read: MaskitoPreprocessor = ({ elementState, data }, action) => {
    const entry = action === 'insert' ? toTypedNotation(data, isShare) : data;
    isReadable = entry !== undefined;
    if (!isReadable) onRefuse?.('noAmount');
    return { elementState, data: entry ?? '' };
  };
  return {
    ...mask,
    preprocessors: [...(typing ? [typing.before] : []), read, ...(mask.preprocessors ?? [])],
    postprocessors: [
      ...(mask.postprocessors ?? []),
      // Such an entry is refused as a whole: a cut amount would be another amount.
      (state, before) => {
        if (!isReadable) return before;
        if (state.value.length <= Math.max(maxLength, before.value.length)) return state;
        typing?.stop();
        onRefuse?.('tooLong');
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
