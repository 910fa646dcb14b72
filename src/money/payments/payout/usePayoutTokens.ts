/*
 * Joins three loads into the list of tokens to pay out: the balances, the vesting figure, and the
 * tokens with their prices, which are read from the store. Only the last one counts for `loading`
 * and is repeated by `reload`. The amounts fill in as they arrive, so the list can be on screen
 * before them. A null key keeps each load idle while closed.
 */
import { useOnMoney } from '@/core/payment/useOnPayment';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { fetchOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';
import { getConinsPrice, getPayoutTokens, getUserBalances } from '@/money/banking/balanceThunks';

import { tokenName } from './payoutRules';

export interface PayoutToken {
  token: string;
  name: string;
  /** What can be sent. Missing while it is not known. */
  available: number | undefined;
}

/** The tokens that can be paid out, with the member's balances, and their prices. Loads while `isOpen`. */
export function usePayoutTokens(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const outputAssets = useAppSelector((state) => state.bankingReducer.outputAssets);
  const prices = useAppSelector((state) => state.bankingReducer.coinPrices);
  const balances = useLoad(isOpen ? ['payout-balances'] : null, fetchOffchainBalances);
  const vesting = useLoad(isOpen ? ['payout-vesting'] : null, getVcvqBalance);
  // One load for both, so `reload` fetches prices and tokens together.
  const { status, reload } = useLoad(isOpen ? ['payout-tokens'] : null, () =>
    Promise.all([dispatch(getConinsPrice()), dispatch(getPayoutTokens())]),
  );
  // Renews the balances here and in the store, but leaves the tokens and prices alone.
  useOnMoney(() => Promise.all([balances.reload(), vesting.reload(), dispatch(getUserBalances())]));

  // Undefined means not known yet, while 0 is a real balance. With 4500 owned and 500 free the
  // result is 500. If the vesting load ends without data, the owned amount stands.
  function availableOf(token: string) {
    const owned = balances.data && offchainAmountFor(balances.data, token);
    if (token !== 'QVR' || owned === undefined) return owned;
    // What is still vesting cannot be sent.
    return vesting.status === 'loading' ? undefined : Math.min(owned, vesting.data?.free ?? owned);
  }

  // Capitals are needed before any lookup: the payout rules and `availableOf` compare codes in
  // capitals.
  const tokens = outputAssets.map((asset): PayoutToken => {
    const token = asset.token.toUpperCase();
    return { token, name: tokenName(token), available: availableOf(token) };
  });

  return { tokens, prices, loading: status === 'loading', reload };
}
