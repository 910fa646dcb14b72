import { readNumber } from '@/lib/read';

// Making a formatter is slow on a phone, and a grid of prices asks for the same one many times.
const formatters = new Map<string, Intl.NumberFormat>();

/** A value that is not a number counts as 0. */
export function formatNumber(
  value: unknown,
  locale: string,
  minDecimals: number,
  maxDecimals = minDecimals,
): string {
  const key = `${locale} ${minDecimals} ${maxDecimals}`;
  const formatter =
    formatters.get(key) ??
    new Intl.NumberFormat(locale, { minimumFractionDigits: minDecimals, maximumFractionDigits: maxDecimals });
  formatters.set(key, formatter);
  return formatter.format(readNumber(value) ?? 0);
}
