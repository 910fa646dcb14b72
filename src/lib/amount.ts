import Big from 'big.js';

const DECIMAL = /^(\d+\.?\d*|\.\d+)$/;
/** Arabic, Persian, Devanagari, and the wide ones of East Asian keyboards. */
const OTHER_DIGITS = /[٠-٩۰-۹०-९０-９]/g;
const ZERO_CODES = [0xff10, 0x966, 0x6f0, 0x660];

function toLatinDigit(digit: string): string {
  const code = digit.charCodeAt(0);
  return String(code - (ZERO_CODES.find((zero) => zero <= code) ?? code));
}

/** The same text, with its digits as 0 to 9. */
export const inLatinDigits = (typed: string) => typed.replace(OTHER_DIGITS, toLatinDigit);

/** What a field keeps of a keystroke that may also hold signs, whichever digits and decimal sign the keyboard has. */
export const withLatinDigits = (typed: string) =>
  inLatinDigits(typed)
    .replace(/[،，]/g, ',')
    .replace(/[٫。．]/g, '.');

const normalise = (typed: string) => withLatinDigits(typed).replaceAll(',', '.');

/** What a field for whole numbers, codes and dates keeps of a keystroke, whichever digits the keyboard has. */
export const typedDigits = (typed: string) => normalise(typed).replace(/\D/g, '');

/** What an amount field keeps of a keystroke: digits and points, a comma counting as a point. */
export function cleanAmountInput(typed: string): string {
  return normalise(typed).replace(/[^\d.]/g, '');
}

/**
 * The one parser for typed amounts. A comma is the decimal point ("1,5" is 1.5, "1,000" is 1). Signs,
 * exponents, two separators and more than `maxDecimals` places give `undefined`: nothing is ever rounded.
 */
export function parseAmount(typed: string, maxDecimals = 18): Big | undefined {
  const text = normalise(typed.trim());
  if (!DECIMAL.test(text)) return undefined;
  const amount = new Big(text);
  return amount.round(maxDecimals, Big.roundDown).eq(amount) ? amount : undefined;
}

const PRICE_DECIMALS = 2;

/** "1.200" may be meant as a thousand and more. */
export const isUnclearPrice = (typed: string) => /\.\d{3}/.test(normalise(typed));

/** For a price that somebody sets: one that can mean two amounts is refused. */
export const parsePrice = (typed: string): Big | undefined =>
  isUnclearPrice(typed) ? undefined : parseAmount(typed, PRICE_DECIMALS);

/** Decimal text for the wire, never with an exponent. Places beyond `maxDecimals` are cut, not rounded up. */
export function toDecimalText(amount: Big.BigSource, maxDecimals = 18): string {
  return new Big(amount).round(maxDecimals, Big.roundDown).toFixed();
}

/** The amount in a token's smallest unit. */
export function toBaseUnits(amount: Big.BigSource, decimals: number): bigint {
  return BigInt(toDecimalText(new Big(amount).times(`1e${decimals}`), 0));
}
