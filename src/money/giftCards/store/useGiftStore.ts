import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePolling } from '@/core/usePolling';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSpendable } from '@/money/balance/useSpendable';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { useIsWatched } from '@/navigation/useIsWatched';

const ARRIVAL_CHECK_MS = 20_000;

/** What the store sells, what the member holds and what they can pay with. */
export function useGiftStore() {
  const catalog = useLoad(['gift-catalog'], GiftCards.catalog);
  const mine = useLoad(['gift-cards'], GiftCards.mine);
  const spendable = useSpendable();
  const reload = () => Promise.all([catalog.reload(), mine.reload(), spendable.reload()]);
  useOnReturn(useIsWatched(), catalog.reload);
  // They may pay from another phone, or take the request back there, while this one goes on asking for the money.
  usePolling(mine, mine.data?.pendingPayIns.length ? ARRIVAL_CHECK_MS : null);
  useOnPayment(() => Promise.all([catalog.reload(), mine.reload()]));

  const loads = [catalog, mine];
  return {
    catalog: catalog.data,
    mine: mine.data,
    balances: spendable.balances,
    isLoading: loads.some(({ status }) => status === 'loading'),
    hasFailed: loads.some(({ status }) => status === 'failed'),
    reload,
    refreshing: loads.some(({ refreshing }) => refreshing),
    refresh: () => Promise.all([catalog.refresh(), mine.refresh(), spendable.reload()]),
  };
}

export type GiftStore = ReturnType<typeof useGiftStore>;
