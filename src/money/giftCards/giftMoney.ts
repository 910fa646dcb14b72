import { uniq } from 'es-toolkit';

import { formatNumber } from '@/core/format/formatNumber';
import { fiatSymbol, formatFiat, type Currency, type FiatAmount } from '@/core/format/money/fiat';
import { payAmounts, toUsd } from '@/money/region/fiat';
import type { TokenRates } from '@/money/region/TokenRates';

/** @public No screen needs it at present. */
export const giftSymbol = fiatSymbol;

export const giftMoney = formatFiat;

/** By currency, the one of the cards on sale first: "€25,00 + $10.00". A member may hold cards of both. */
export function giftSums(amounts: Record<string, number>, currency: string): string {
  const held = uniq([currency, ...Object.keys(amounts)]).filter((code) => amounts[code]);
  return held.map((code) => giftMoney(amounts[code], code)).join(' + ') || giftMoney(0, currency);
}

/** A gift amount in whole vCVQ: "10.800 vCVQ". */
export function asVcvq(amount: FiatAmount, currency: Currency, rates: TokenRates | null): string {
  const dollars = toUsd(amount, currency === 'EUR' ? currency : 'USD', rates);
  return `${formatNumber(payAmounts(dollars, rates).vcvq, 'it-IT', 0)} vCVQ`;
}
