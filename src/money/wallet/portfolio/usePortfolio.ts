import { useEffect, useState } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';
import { useStore } from '@/lib/useStore';
import { useUntold } from '@/lib/useUntold';
import { useIsWatched } from '@/navigation/useIsWatched';

import { createPortfolioReader } from './createPortfolioReader';

/** Reads when the screen comes into focus, when the prices or the bound address change under it, and after a failure. */
export function usePortfolio() {
  const [reader] = useState(createPortfolioReader);
  useUntold(reader.failures);
  const isWatched = useIsWatched();
  const prices = useAppSelector((state) => state.bankingReducer.coinPrices);
  const address = useAppSelector((state) => state.appReducer.user?.smartAccountAddress);

  useEffect(() => {
    if (isWatched) void reader.load({ prices, hasSmartAccount: Boolean(address) });
  }, [reader, isWatched, prices, address]);

  const hasSmartAccount = Boolean(address);
  return {
    ...useStore(reader.state),
    hasSmartAccount,
    refresh: () => reader.load({ prices, hasSmartAccount }, { pulled: true }),
  };
}
