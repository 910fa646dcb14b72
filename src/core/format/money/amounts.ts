import { writeNumber } from '@/core/format/intl';
import { readNumber } from '@/lib/read';

export type Amount = number | string;

/** Rounds first, because Android's own formatter sends halves to the even digit. */
function grouped(value: number, maxDigits: number, minDigits = 0): string {
  const digits = Math.max(minDigits, maxDigits);
  const rounded = Number(value.toFixed(digits));
  // A negative amount that rounds to nothing must not read "-0".
  return writeNumber(rounded === 0 ? 0 : rounded, 'en-US', {
    minimumFractionDigits: minDigits,
    maximumFractionDigits: digits,
  });
}

const readAmount = (amount?: Amount | null): number =>
  parseFloat(typeof amount === 'number' ? amount.toFixed(8) : (amount ?? ''));

/** A balance: "1,234.57", or "0.123457" when it lies between -1 and 1. */
export function convertBlance(amount?: Amount | null): string {
  const value = readAmount(amount);
  return grouped(value, Math.abs(value) < 1 ? 6 : 2);
}

/** "1,234.56789012": up to 8 fraction digits. */
export const convertBlanceWithDecimal = (amount?: Amount | null): string => grouped(readAmount(amount), 8);

/** A plain price: "12.50", or "0.00" for what is no number. */
export const money2 = (value: unknown): string => (readNumber(value) ?? 0).toFixed(2);

/** @public No screen needs it at present. */
export const convertBalanceToNumber = (text: string): number => parseFloat(text.replaceAll(',', ''));

const SUFFIXES = [
  [1e18, 'Qi'],
  [1e15, 'Q'],
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

interface CompactOptions {
  /** Places of a value that gets a suffix. */
  decimal?: number;
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
}

/** The compact form: "999.1235", "1.5K", "2.5M". */
export function currencyFormatter(
  amount?: Amount | null,
  { decimal = 1, minimumFractionDigits, maximumFractionDigits }: CompactOptions = {},
): string {
  const value = Number(amount ?? 0);
  const reached = SUFFIXES.find(([threshold]) => value >= threshold);
  if (reached) return (value / reached[0]).toFixed(decimal) + reached[1];
  return typeof amount === 'string'
    ? amount
    : grouped(value, maximumFractionDigits || 4, minimumFractionDigits);
}

/** Groups the whole part; a fraction is left as it is. */
export function formatWithCommas(value: Amount, separator = ','): string {
  if (Number.isNaN(Number(value))) return '0';
  return String(value).replace(/^[^.]+/, (whole) => whole.replace(/\B(?=(\d{3})+(?!\d))/g, () => separator));
}

export function maskValue(value: Amount, keepFirstDigit = false, max = 8): string {
  const text = String(value);
  if (!keepFirstDigit) return text.replace(/\d/g, '*').replaceAll('.', '').slice(0, max);
  return text.replace(
    /(\d)(\d*)(?:\.\d+)?/,
    (_, first: string, rest: string) => first + '*'.repeat(Math.min(rest.length, max)),
  );
}
