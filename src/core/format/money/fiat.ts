import { formatNumber } from '@/core/format/formatNumber';

export type FiatAmount = number | string | null | undefined;
export type Currency = string | null | undefined;

export const fiatSymbol = (currency: Currency) => (currency === 'EUR' ? '€' : '$');

/** Euro the Italian way in every language, "€1.234,50"; all else as dollars the US way, "$1,234.50". */
export function formatFiat(amount: unknown, currency: Currency): string {
  return fiatSymbol(currency) + formatNumber(amount, currency === 'EUR' ? 'it-IT' : 'en-US', 2);
}

/** "€1.234,50", in every language. */
export const eur = (amount: FiatAmount) => formatFiat(amount, 'EUR');

/** "$ 1,234.50". */
export const usd = (value: unknown) => `$ ${formatNumber(value, 'en-US', 2)}`;
