import Big from 'big.js';

import { lookUp } from '@/i18n/lookUp';

// Each kind of shop writes a price its own way. None of them converts it.

const OWN_SIGNS = { EURO: '€', EUR: '€', USD: '$', USDT: '$' };
const OUTSIDE_SIGNS = { EUR: '€', USD: '$', GBP: '£' };

/** Of a member's store: "€12.50", "GBP 12.50". */
export const shopPriceText = (price: number, currency: string): string =>
  (lookUp(OWN_SIGNS, currency) ?? `${currency} `) + price.toFixed(2);

/** Of a partner shop: "€ 12.50", "£ 12.50", "CHF 12.50". */
export const partnerPrice = (price: number, currency = 'EUR'): string =>
  `${lookUp({ ...OUTSIDE_SIGNS, EURO: '€' }, currency) ?? currency} ${new Big(price).toFixed(2)}`;

/** Of an affiliate shop: "€12.50", "£12.50", "CHF 12.50". */
export function affiliateMoney(amount: number | undefined, currency = ''): string {
  if (amount === undefined) return '';
  return `${lookUp(OUTSIDE_SIGNS, currency) ?? `${currency} `}${new Big(amount).toFixed(2)}`.trim();
}
