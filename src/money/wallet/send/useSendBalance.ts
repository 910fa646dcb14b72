import Big from 'big.js';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { updateUser } from '@/core/store/slices/appActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { toDecimalText } from '@/lib/amount';
import { readNumber } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { fetchOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';
import { getCvqClaimStatus } from '@/money/keys/voucherApi';
import { useIsWatched } from '@/navigation/useIsWatched';

import type { TransferToken } from './transferLimits';

async function readBalance(token: TransferToken) {
  if (token === 'vCVQ') return readNumber((await getCvqClaimStatus())?.qvrToken);
  return offchainAmountFor(await fetchOffchainBalances(), token);
}

/** The balance is undefined while it is unknown. */
export function useSendBalance(token: TransferToken) {
  const dispatch = useAppDispatch();
  const user = useCurrentUser();
  const { data, status, askedAt, reload } = useLoad(['send-balance', token], () => readBalance(token));
  useOnReturn(useIsWatched(), reload);
  useOnPayment(reload);
  // What is read holds over what `noteSent` works out: a repeat after a lost answer takes nothing more.
  useOnChange(askedAt, () => {
    if (token === 'vCVQ' && data !== undefined) dispatch(updateUser({ qvrToken: toDecimalText(data) }));
  });
  const balance = data ?? (token === 'vCVQ' ? readNumber(user?.qvrToken) : undefined);

  function noteSent(amount: Big) {
    if (token === 'vCVQ' && user && balance !== undefined) {
      const qvrToken = amount.gt(balance) ? '0' : toDecimalText(new Big(balance).minus(amount));
      dispatch(updateUser({ qvrToken }));
    }
  }

  return { balance, onRetry: status === 'failed' ? reload : undefined, noteSent };
}
