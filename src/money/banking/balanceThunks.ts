import { compact, mapValues, uniq } from 'es-toolkit';

import { Banking } from '@/core/api/Banking';
import { ERC20_COINS } from '@/core/coins/ERC20_COINS';
import type { AppThunk } from '@/core/store/AppThunk';
import {
  setAssets,
  setCoinsPrice,
  setOutputAssets,
  setUserBalance,
  type UserBalance,
} from '@/core/store/slices/bankingSlice';
import { store } from '@/core/store/store';
import { createNewest } from '@/lib/createNewest';
import { readList, readNumbers, unwrapData } from '@/lib/read';
import { fetchOffchainBalances } from '@/money/balance/offchainBalances';

import { marketIdOf, readCoinMarketInfo, readOutputToken, toBankingAsset } from './BankingAsset';

const balances = createNewest<UserBalance[]>((newest) => store.dispatch(setUserBalance(newest)));

/** Rejects on a failure, for a screen that tells of it. */
export const loadUserBalances = () => balances.look(fetchOffchainBalances);

// None of these rejects: after a failure the slice keeps what it held.

/** Tells whether the balances came. */
export const getUserBalances = (): AppThunk<Promise<boolean>> => async () => {
  try {
    await loadUserBalances();
    return true;
  } catch (error) {
    console.warn('Error fetching user balances:', error);
    return false;
  }
};

export const getConinsPrice = (): AppThunk => async (dispatch) => {
  const prices = await Banking.getConinsPrice(ERC20_COINS.map(({ id }) => id));
  // The catalogue answers a failure with no prices at all.
  if (Object.keys(prices).length === 0) console.warn('Error fetching coin prices:', 'the service gave none');
  else dispatch(setCoinsPrice(mapValues(prices, (price) => readNumbers(price, ['usd']))));
};

async function fetchOutputTokens() {
  const listed = unwrapData(await Banking.getOutputToken());
  return Array.isArray(listed) ? readList(listed, readOutputToken) : undefined;
}

/** Only what can be paid out, for which nobody needs the outside price service. */
export const getPayoutTokens = (): AppThunk => async (dispatch) => {
  try {
    const tokens = await fetchOutputTokens();
    if (tokens) dispatch(setOutputAssets(tokens));
  } catch (error) {
    console.warn('Error fetching payout tokens:', error);
  }
};

export const getOutputTokenForUser = (): AppThunk => async (dispatch, getState) => {
  try {
    const tokens = await fetchOutputTokens();
    if (!tokens) return;
    const markets = readList(
      await Banking.getCoinInfo(uniq(compact(tokens.map(marketIdOf)))),
      readCoinMarketInfo,
    );

    const { userBalances } = getState().bankingReducer;
    dispatch(setAssets(tokens.map((token) => toBankingAsset(token, userBalances, markets))));
    dispatch(setOutputAssets(tokens));
  } catch (error) {
    console.warn('error calling getOutputTokenForUser:', error);
  }
};
