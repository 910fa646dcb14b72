/*
 * Holds the state of the withdrawal form and takes it from typed text to a filed request. The
 * typed amount becomes a quote, the quote gives the decimal amount, and `usePayment` runs
 * `confirm` before `send`. Its outcome ends up in `isRequested` or `error`, which the screen
 * draws.
 */
import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { isAddr, shortenAddress } from '@/core/format/walletAddresses';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { cleanAmountInput, toDecimalText } from '@/lib/amount';
import { useBoundAddress } from '@/money/keys/useBoundAddress';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
import { amountProblem, quoteAfterFee } from '@/money/wallet/forms/quoteAfterFee';
import { useOffchainAmount } from '@/money/wallet/forms/useOffchainAmount';
import { toast } from '@/ui/toast';

import { withdrawalRequests } from './payoutApi';
import { MIN_WITHDRAWAL, NOT_ENOUGH, withdrawRefusalText } from './withdrawRules';
import { withdrawStrings } from './withdrawStrings';

export function useWithdrawal() {
  const { ensureFeatureAuth } = useAuthLock();
  const { wdMayHaveGoneThrough } = usePack(withdrawStrings);
  const user = useCurrentUser();
  const bound = useBoundAddress();
  const ownAddress = bound.address ?? user?.publicAddress ?? user?.walletAddress ?? '';
  const { available, onRetry } = useOffchainAmount('USDC');
  const [amountText, setAmountText] = useState('');
  const [typedAddress, setAddress] = useState<string>();
  // Until something is typed, the field follows the member's own address, which may change once
  // the bound one is known. An emptied field is '' and not undefined, so it stays empty.
  const address = typedAddress ?? ownAddress;
  const [error, setError] = useState<string>();
  const [isRequested, setRequested] = useState(false);
  // Begun once and kept in state, so a second press after a lost answer goes through the same
  // `file`, which looks for the earlier payout before it posts.
  const [file] = useState(() => withdrawalRequests.begin());
  const quote = quoteAfterFee(amountText, available ?? 0, MIN_WITHDRAWAL);

  const amountError = amountProblem(amountText, available, NOT_ENOUGH);
  // Once the balance covers the amount, an old error is out of date, except the warning that the
  // request may have gone through: more balance does not settle that.
  useOnCovered(available === undefined ? undefined : amountError === NOT_ENOUGH, () =>
    setError((shown) => (shown === wdMayHaveGoneThrough ? shown : undefined)),
  );

  // Without a quote this is the text for 0, which is not sent because `confirm` returns false
  // first.
  const amount = toDecimalText(quote?.amount ?? 0);

  const sending = usePayment({
    what: ['withdrawal'],
    async confirm() {
      if (!quote || !isAddr(address)) return false;
      setError(undefined);
      const isConfirmed = await ensureFeatureAuth(
        `Confirm withdraw of ${formatTokenAmount(amount)} USDC to ${shortenAddress(address)}`,
      );
      if (!isConfirmed) setError(confirmationCancelled('Withdraw'));
      return isConfirmed;
    },
    // `isAddr` accepts spaces around an address, so they are cut off here.
    send: () => file({ token: 'USDC', toAddress: address.trim(), amount }),
    onDone() {
      setRequested(true);
      toast.show('✅ Withdrawal requested — pending approval', toast.LONG);
    },
    onRefused: (failure) => setError(withdrawRefusalText(failure)),
    // No answer is not a refusal: the member is told to check the activity first.
    onUnknown: () => setError(wdMayHaveGoneThrough),
  });

  return {
    available,
    onRetry,
    amountText,
    amountError,
    quote,
    address,
    setAddress,
    ownAddress,
    error,
    isRequested,
    sending,
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    // An unknown balance and one of 0 both leave the field empty.
    fillMax: () => setAmountText(available ? toDecimalText(available) : ''),
    canSubmit: bound.isChecked && quote !== undefined && isAddr(address),
    onWithdraw: sending.pay,
  };
}
