import { formatFiat, type Currency, type FiatAmount } from '@/core/format/money/fiat';

import { payAmounts, toUsd, toUserFiat } from './fiat';
import { useRates } from './useRates';
import { useRegion } from './useRegion';

/** Prices in the member's currency. However many components use it, they share one request of each kind. */
export function useFiat() {
  const region = useRegion();
  const rates = useRates();

  return {
    region,
    rates,
    format: (amount: FiatAmount, currency?: Currency) =>
      formatFiat(toUserFiat(amount, currency, region, rates), region.currency),
    pay: (amount: FiatAmount, currency?: Currency) => payAmounts(toUsd(amount, currency, rates), rates),
  };
}
