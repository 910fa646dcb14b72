import { formatNumber } from '@/core/format/formatNumber';
import { writeNumber } from '@/core/format/intl';
import { formatFiat } from '@/core/format/money/fiat';
import { phoneNumber } from '@/core/format/phoneNumber';
import { readNumber, readText, type UnknownRecord } from '@/lib/read';

import type { PartnerPayBalances } from './walletPayBalances';

/** The shop's own price and, where the member's region has another currency, the converted one. */
export interface PartnerPrice {
  price?: number;
  currency: string;
  displayPrice?: number;
  displayCurrency: string;
  /** `displayPrice` is a conversion. */
  approx: boolean;
}

export const readPartnerPrice = (raw: UnknownRecord): PartnerPrice => ({
  price: readNumber(raw.price),
  currency: readText(raw.currency) ?? '',
  displayPrice: readNumber(raw.displayPrice),
  displayCurrency: readText(raw.displayCurrency) ?? '',
  approx: raw.approx === true,
});

/** As the phone writes the currency: "€12.50", "12,50 €". Empty without an amount. */
export function money(amount: number | null | undefined, currency?: string): string {
  if (amount == null) return '';
  try {
    return writeNumber(amount, undefined, { style: 'currency', currency: currency || 'EUR' });
  } catch {
    // The phone does not know this currency.
    return `${amount} ${currency}`;
  }
}

/** `original` is the shop's own price, where the main one is a conversion. */
export function priceText({ price, currency, displayPrice, displayCurrency, approx }: PartnerPrice) {
  const main = money(displayPrice ?? price, displayCurrency || currency);
  return {
    main: approx && main ? `≈ ${main}` : main,
    original: approx ? money(price, currency) || null : null,
  };
}

const MAX_TOKEN_DIGITS = 4;

/** "12.5 rAVUD", "1,250 vCVQ", "$12.50 Gift card". */
export function payAmountLabel(amount: number | undefined, payToken: string, giftCard = 'Gift card'): string {
  if (payToken === 'GIFT') return `${formatFiat(amount, 'USD')} ${giftCard}`;
  return `${phoneNumber(amount, MAX_TOKEN_DIGITS)} ${payTokenLabel(payToken)}`;
}

export const payTokenLabel = (payToken: string) => (payToken === 'USDC' ? 'rAVUD' : 'vCVQ');

const italian = (amount: number) => formatNumber(amount, 'it-IT', 2);

/** "12,00 € + 3,50 $", the Italian way in every language. */
export function giftPartsLabel(parts: PartnerPayBalances['giftParts']): string {
  if (!parts || parts.EUR <= 0) return '';
  return `${italian(parts.EUR)} €${parts.USD > 0 ? ` + ${italian(parts.USD)} $` : ''}`;
}
