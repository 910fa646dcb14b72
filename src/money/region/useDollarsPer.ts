import { useAppSelector } from '@/core/store/useAppSelector';

import { useRates } from './useRates';

/** What one of a pay token is worth. The marketplace's own rates stand in until the wallet has loaded its prices. */
export function useDollarsPer(token: string): number | undefined {
  const rates = useRates();
  const qvrPrice = useAppSelector((state) => state.appReducer.prices?.usd);
  const coinPrice = useAppSelector(
    (state) => state.bankingReducer.coinPrices.find(({ code }) => code === token.toUpperCase())?.rate,
  );
  if (token === 'QVR') return qvrPrice ?? rates?.VCVQ;
  return coinPrice ?? (token === 'USDC' ? rates?.USDC : undefined);
}
