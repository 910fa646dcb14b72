import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { sendableBalances } from '@/money/balance/transfer/transferRules';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { useIsWatched } from '@/navigation/useIsWatched';

/** What the store sells, what the member holds and what they can pay with. */
export function useGiftStore() {
  const catalog = useLoad(['gift-catalog'], GiftCards.catalog);
  const mine = useLoad(['gift-cards'], GiftCards.mine);
  const wallet = useLoad(['gift-wallet'], WalletOffline.balances);
  const vesting = useLoad(['gift-vesting'], getVcvqBalance);
  const reloadBalances = () => Promise.all([wallet.reload(), vesting.reload()]);
  const reload = () => Promise.all([catalog.reload(), mine.reload(), reloadBalances()]);
  useOnReturn(useIsWatched(), reload);
  useOnPayment(reload);

  const loads = [catalog, mine];
  return {
    catalog: catalog.data,
    mine: mine.data,
    /** None until they are known, which is not the same as too little. What is still vesting cannot be spent. */
    balances: wallet.data && sendableBalances(wallet.data, vesting.data),
    isLoading: loads.some(({ status }) => status === 'loading'),
    hasFailed: loads.some(({ status }) => status === 'failed'),
    reload,
    refreshing: catalog.refreshing,
    refresh: () => Promise.all([catalog.refresh(), mine.reload(), reloadBalances()]),
  };
}

export type GiftStore = ReturnType<typeof useGiftStore>;
