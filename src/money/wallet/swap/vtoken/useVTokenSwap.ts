/*
 * Holds the state behind the swap page: the typed amount, the last error and the last result. The
 * quote and the problem with the amount are worked out anew on each render from the text and the
 * balance, so they cannot fall out of step with them. Paying goes through usePayment, which is
 * given the confirmation, the sending and both endings from here.
 */
import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { readFailure } from '@/core/http/readFailure';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { cleanAmountInput, toDecimalText } from '@/lib/amount';
import { swapVToken } from '@/money/balance/swapVToken';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
import { amountProblem, quoteAfterFee } from '@/money/wallet/forms/quoteAfterFee';
import { useOffchainAmount } from '@/money/wallet/forms/useOffchainAmount';
import { toast } from '@/ui/toast';

/**
 * Also serves as a marker: amountProblem is given this text, and its answer is compared with it to
 * recognise a shortfall.
 */
const NOT_ENOUGH = 'Not enough rAVUD.';

const refusalText = (failure: unknown) =>
  readFailure(failure).serverMessage === 'INSUFFICIENT_BALANCE'
    ? NOT_ENOUGH
    : 'Swap failed. Please try again.';

export function useVTokenSwap() {
  const { ensureFeatureAuth } = useAuthLock();
  const { available, onRetry } = useOffchainAmount('rAVUD');
  const [amountText, setAmountText] = useState('');
  const [error, setError] = useState<string>();
  const [result, setResult] = useState<{ received?: number; fee?: number }>();
  // A balance that is not known yet counts as 0 here, whereas amountProblem is given it as
  // undefined.
  const quote = quoteAfterFee(amountText, available ?? 0);
  const amount = toDecimalText(quote?.amount ?? 0);
  const amountError = amountProblem(amountText, available, NOT_ENOUGH);
  // Three states: undefined while the balance is unknown, true when the amount exceeds it, false
  // otherwise. An unknown balance must not be passed as false, which would say that the amount is
  // covered.
  useOnCovered(available === undefined ? undefined : amountError === NOT_ENOUGH, () => setError(undefined));

  const sending = usePayment({
    what: ['swap', 'rAVUD'],
    terms: amount,
    newIdAfter: 'leaving',
    async confirm() {
      // Without a quote `amount` stands for 0, so there is nothing to confirm.
      if (!quote) return false;
      setError(undefined);
      // It would pass for the end of this one, should no answer come.
      setResult(undefined);
      // Names both sides before the member agrees, as in 100 rAVUD → 99 USDC.
      const isConfirmed = await ensureFeatureAuth(
        `Confirm swap of ${formatTokenAmount(amount)} rAVUD → ${formatTokenAmount(quote.receive.toFixed())} USDC`,
      );
      if (!isConfirmed) setError(confirmationCancelled('Swap'));
      return isConfirmed;
    },
    send: (requestId) => swapVToken({ fromToken: 'rAVUD', amount, requestId }),
    onDone(swapped) {
      // These figures are what swapVToken answered, and may differ from the quote.
      setResult(swapped);
      setAmountText('');
      toast.show(`✅ Swapped to ${formatTokenAmount(swapped.received)} USDC`, toast.LONG);
    },
    onRefused: (failure) => setError(refusalText(failure)),
  });

  return {
    available,
    onRetry,
    amountText,
    amountError,
    quote,
    error,
    result,
    sending,
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    // Fills in the whole balance; the fee is taken out of it, not added on top.
    fillMax: () => setAmountText(toDecimalText(available ?? 0)),
    onSwap: sending.pay,
  };
}
