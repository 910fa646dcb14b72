/*
 * Converts amounts by way of dollars: `toUsd` brings any amount to dollars, and the other two go
 * on from there to the member's currency or to tokens. Null rates mean the defaults.
 */
import type { Currency, FiatAmount } from '@/core/format/money/fiat';
import { readNumber } from '@/lib/read';

import type { RegionRecord } from './RegionRecord';
import { DEFAULT_RATES, type TokenRates } from './TokenRates';

/** "EUR", "EURO" and "eur" are euro; anything else is taken as dollars. */
export function toUsd(amount: FiatAmount, currency: Currency, rates: TokenRates | null): number {
  const isEuro = currency?.toUpperCase().startsWith('EUR');
  // An amount that can't be read counts as 0.
  return (readNumber(amount) ?? 0) * (isEuro ? (rates ?? DEFAULT_RATES).EUR : 1);
}

export function toUserFiat(
  amount: FiatAmount,
  currency: Currency,
  region: Pick<RegionRecord, 'currency'>,
  rates: TokenRates | null,
): number {
  const dollars = toUsd(amount, currency, rates);
  // Rates are dollars per unit, so leaving dollars divides: 10.8 / 1.08 gives 10 euro.
  return region.currency === 'EUR' ? dollars / (rates ?? DEFAULT_RATES).EUR : dollars;
}

/** The token amounts that pay `dollars`, unrounded. */
export function payAmounts(dollars: number, rates: TokenRates | null) {
  const { USDC, VCVQ } = rates ?? DEFAULT_RATES;
  return { usdc: dollars / USDC, vcvq: dollars / VCVQ };
}
