import { lookUp } from '@/i18n/lookUp';

const SIGNS = { EURO: '€', EUR: '€', USD: '$', USDT: '$' };

/** A product's price in its own currency: "€12.50", "GBP 12.50". */
export const shopPriceText = (price: number, currency: string): string =>
  (lookUp(SIGNS, currency) ?? `${currency} `) + price.toFixed(2);
