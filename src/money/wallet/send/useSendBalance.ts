/*
 * Works out how much of a token the member can send. One load reads what is owned, and for vCVQ a
 * second one reads the vesting figures, whose free part caps the result. The stored user's
 * qvrToken stands in for vCVQ until a read has data; each read overwrites it, and noteSent lowers
 * it after a transfer.
 */
import Big from 'big.js';

import { useOnMoney } from '@/core/payment/useOnPayment';
import { updateUser } from '@/core/store/slices/appActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { toDecimalText } from '@/lib/amount';
import { readNumber } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { fetchOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';
import { getCvqClaimStatus } from '@/money/keys/voucherApi';

import type { TransferToken } from './transferLimits';

async function readBalance(token: TransferToken) {
  if (token === 'vCVQ') return readNumber((await getCvqClaimStatus())?.qvrToken);
  return offchainAmountFor(await fetchOffchainBalances(), token);
}

/** The balance is what can be sent, and undefined while it is unknown. */
export function useSendBalance(token: TransferToken) {
  const dispatch = useAppDispatch();
  const user = useCurrentUser();
  const load = useLoad(['send-balance', token], () => readBalance(token));
  const vesting = useLoad(token === 'vCVQ' ? ['send-vesting'] : null, getVcvqBalance);
  const { data, status, askedAt } = load;
  const reload = () => Promise.all([load.reload(), vesting.reload()]);
  useOnMoney(reload);
  // What is read holds over what `noteSent` works out: a repeat after a lost answer takes nothing more.
  useOnChange(askedAt, () => {
    if (token === 'vCVQ' && data !== undefined) dispatch(updateUser({ qvrToken: toDecimalText(data) }));
  });
  // Only vCVQ has a stored figure to fall back on; any other token stays undefined until its read
  // has data.
  const owned = data ?? (token === 'vCVQ' ? readNumber(user?.qvrToken) : undefined);
  // With 100 owned and 60 free this is 60, and without vesting data the whole 100. It stays
  // unknown while vesting loads, or the uncapped 100 would pass as sendable.
  const balance =
    owned === undefined || vesting.status === 'loading'
      ? undefined
      : Math.min(owned, vesting.data?.free ?? owned);

  function noteSent(amount: Big) {
    if (token === 'vCVQ' && user && owned !== undefined) {
      // An amount above what is owned stores zero, never a negative balance: 5 less 8 gives 0, 5
      // less 2 gives 3.
      const qvrToken = amount.gt(owned) ? '0' : toDecimalText(new Big(owned).minus(amount));
      dispatch(updateUser({ qvrToken }));
    }
  }

  return { balance, onRetry: status === 'failed' ? reload : undefined, noteSent };
}
