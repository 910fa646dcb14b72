import { sumBy } from 'es-toolkit';

import type { CoinPrice, UserBalance } from '@/core/store/slices/bankingSlice';
import { useAppSelector } from '@/core/store/useAppSelector';

const UNPRICED_TOKEN = 'QVR';

/** The dollar value of the member's balances. A token without a price counts as nothing. */
export function totalInternalPrice(balances: readonly UserBalance[], prices: readonly CoinPrice[]): number {
  return sumBy(balances, ({ token, amount }) => {
    const code = token.toUpperCase();
    return code === UNPRICED_TOKEN
      ? 0
      : Number(amount) * (prices.find((price) => price.code === code)?.rate ?? 0);
  });
}

export function useTotalInternalPrice(): number {
  return useAppSelector(({ bankingReducer }) =>
    totalInternalPrice(bankingReducer.userBalances, bankingReducer.coinPrices),
  );
}
