import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { readFailure } from '@/core/http/readFailure';
import { useRequestId } from '@/core/useRequestId';
import { cleanAmountInput, toDecimalText } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { swapVToken } from '@/money/balance/swapVToken';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
import { quoteAfterFee } from '@/money/wallet/forms/quoteAfterFee';
import { useOffchainAmount } from '@/money/wallet/forms/useOffchainAmount';
import { toast } from '@/ui/toast';

const failureText = (failure: unknown) =>
  readFailure(failure).serverMessage === 'INSUFFICIENT_BALANCE'
    ? 'Not enough rAVUD.'
    : 'Swap failed. Please try again.';

export function useVTokenSwap() {
  const { ensureFeatureAuth } = useAuthLock();
  const withRequestId = useRequestId();
  const { data: available, reload } = useOffchainAmount('rAVUD');
  const [amountText, setAmountText] = useState('');
  const [error, setError] = useState<string>();
  const [result, setResult] = useState<{ received?: number; fee?: number }>();
  const quote = quoteAfterFee(amountText, available ?? 0);

  async function swap() {
    if (!quote) return;
    const amount = toDecimalText(quote.amount);
    setError(undefined);
    const reason = `Confirm swap of ${formatTokenAmount(amount)} rAVUD → ${formatTokenAmount(quote.receive.toFixed())} USDC`;
    if (!(await ensureFeatureAuth(reason))) return setError(confirmationCancelled('Swap'));

    const swapped = await withRequestId(
      (requestId) => swapVToken({ fromToken: 'rAVUD', amount, requestId }),
      `rAVUD:${amount}`,
    );
    setResult(swapped);
    setAmountText('');
    await reload();
    toast.show(`✅ Swapped to ${formatTokenAmount(swapped.received)} USDC`, toast.LONG);
  }

  const { submit, busy } = useSubmit(swap, (failure) => setError(failureText(failure)));

  return {
    available,
    amountText,
    quote,
    error,
    result,
    busy,
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    fillMax: () => setAmountText(toDecimalText(available ?? 0)),
    onSwap: submit,
  };
}
