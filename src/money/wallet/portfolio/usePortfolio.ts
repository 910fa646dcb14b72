import { use, useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';
import { RecordNews } from '@/lib/recordNews';
import { useStore } from '@/lib/useStore';
import { useUntold } from '@/lib/useUntold';
import { useIsWatched } from '@/navigation/useIsWatched';

import { createPortfolioReader } from './createPortfolioReader';

/** One for each member: without a wallet of their own, two of them could not be told apart by its address. */
function useReader() {
  const memberId = useAppSelector((state) => state.appReducer.user?.id);
  const forMember = () => ({ memberId, reader: createPortfolioReader() });
  const [last, setHeld] = useState(forMember);
  if (last.memberId === memberId) return last.reader;
  const held = forMember();
  setHeld(held);
  return held.reader;
}

/**
 * Reads when the screen comes into focus, when the prices or the bound address change under it, after its news and
 * after a failure.
 */
export function usePortfolio() {
  const reader = useReader();
  useUntold(reader.failures);
  const isWatched = useIsWatched();
  const prices = useAppSelector((state) => state.bankingReducer.coinPrices);
  const address = useAppSelector((state) => state.appReducer.user?.smartAccountAddress);

  useEffect(() => {
    if (isWatched) void reader.load({ prices, address });
  }, [reader, isWatched, prices, address]);

  const onNews = use(RecordNews);
  const hear = useEffectEvent(() => reader.load({ prices, address }));
  useEffect(() => onNews(() => void hear()), [onNews]);

  return {
    ...useStore(reader.state),
    hasSmartAccount: Boolean(address),
    refresh: () => reader.load({ prices, address }, { pulled: true }),
  };
}
