import { useOnMoney } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';

import { WalletOffline } from './client/WalletOffline';
import { getVcvqBalance } from './getVcvqBalance';
import { sendableBalances } from './transfer/transferRules';

/**
 * What the member can pay with, which leaves out the vCVQ that is still vesting. None until it is known, which is not
 * the same as too little.
 */
export function useSpendable(isNeeded = true) {
  const wallet = useLoad(
    isNeeded ? ['spendable'] : null,
    async () => (await WalletOffline.balances()) ?? null,
  );
  const vesting = useLoad(isNeeded ? ['spendable-vesting'] : null, getVcvqBalance);
  const reload = () => Promise.all([wallet.reload(), vesting.reload()]);
  useOnMoney(reload);
  return {
    balances:
      wallet.data && vesting.status !== 'loading' ? sendableBalances(wallet.data, vesting.data) : undefined,
    reload,
  };
}
