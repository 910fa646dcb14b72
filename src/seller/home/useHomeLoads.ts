import { noop } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { ONLINE_PING } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { getUnseenCountChat } from '@/core/store/unseenChat';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { watchAccount } from '@/lib/accountChange';
import { line } from '@/lib/line';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useToday } from '@/lib/useToday';
import { getCategorys } from '@/market/catalogue/productActions';
import { getConinsPrice, getUserBalances } from '@/money/banking/balanceThunks';
import { useIsWatched } from '@/navigation/useIsWatched';

import { fetchSellerInfo, monthOf } from './fetchSellerInfo';

const FIGURES_AFTER_MS = 3000;

/** Loads what the seller's screens read from the store, and tells while the figures are on their way. */
export function useHomeLoads(): boolean {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);

  useEffect(() => {
    const isSameMember = watchAccount();
    const openedAt = new Date();
    void dispatch(getConinsPrice());
    dispatch(getCategorys()).catch(noop);
    void dispatch(getUserBalances());
    void dispatch(getUnseenCountChat());
    SocketUtil.emit(ONLINE_PING);

    // The timer outlives the page, because other screens show the figures too.
    setTimeout(() => {
      if (!isSameMember()) return;
      setIsLoading(true);
      void Promise.resolve(dispatch(fetchSellerInfo(openedAt))).then(() => setIsLoading(false));
    }, FIGURES_AFTER_MS);
  }, [dispatch]);
  // A product may have been added meanwhile, or an order have come in.
  useOnReturn(useIsWatched(), () => dispatch(fetchSellerInfo(new Date())));
  useEffect(() => line.onReturn(() => void dispatch(fetchSellerInfo(new Date()))), [dispatch]);
  const today = new Date(useToday());
  useOnChange(monthOf(today), () => void dispatch(fetchSellerInfo(today)));

  return isLoading;
}
