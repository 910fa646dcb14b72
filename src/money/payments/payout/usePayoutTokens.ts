import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';
import { getConinsPrice, getOutputTokenForUser, getUserBalances } from '@/money/banking/balanceThunks';

import { tokenName } from './payoutRules';

export interface PayoutToken {
  token: string;
  name: string;
  balance: number | string;
}

/** The tokens that can be paid out, with the member's balances, and their prices. Loads while `isOpen`. */
export function usePayoutTokens(isOpen: boolean) {
  const dispatch = useAppDispatch();
  const outputAssets = useAppSelector((state) => state.bankingReducer.outputAssets);
  const balances = useAppSelector((state) => state.bankingReducer.userBalances);
  const prices = useAppSelector((state) => state.bankingReducer.coinPrices);
  const { status, reload } = useLoad(isOpen ? ['payout-tokens'] : null, () =>
    Promise.all([dispatch(getUserBalances()), dispatch(getConinsPrice()), dispatch(getOutputTokenForUser())]),
  );

  const tokens = outputAssets.map((asset): PayoutToken => {
    const token = asset.token.toUpperCase();
    return {
      token,
      name: tokenName(token),
      balance: balances.find((row) => row.token.toUpperCase() === token)?.amount ?? 0,
    };
  });

  return { tokens, prices, loading: status === 'loading', reload };
}
