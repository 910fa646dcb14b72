import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { isAddr, shortenAddress } from '@/core/format/walletAddresses';
import { readFailure } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { cleanAmountInput, toDecimalText } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
import { quoteAfterFee } from '@/money/wallet/forms/quoteAfterFee';
import { useOffchainAmount } from '@/money/wallet/forms/useOffchainAmount';
import { toast } from '@/ui/toast';

import { requestWithdraw } from './payoutApi';
import { MIN_WITHDRAWAL, refusalCode, withdrawFailureText } from './withdrawRules';

export function useWithdrawal() {
  const { ensureFeatureAuth } = useAuthLock();
  const user = useCurrentUser();
  const ownAddress = user?.smartAccountAddress ?? user?.publicAddress ?? user?.walletAddress ?? '';
  const { data: available = 0, reload } = useOffchainAmount('USDC');
  const [amountText, setAmountText] = useState('');
  const [address, setAddress] = useState(ownAddress);
  const [error, setError] = useState<string>();
  const [isRequested, setRequested] = useState(false);
  const quote = quoteAfterFee(amountText, available, MIN_WITHDRAWAL);

  async function withdraw() {
    if (!quote || !isAddr(address)) return;
    const amount = toDecimalText(quote.amount);
    setError(undefined);
    if (
      !(await ensureFeatureAuth(
        `Confirm withdraw of ${formatTokenAmount(amount)} USDC to ${shortenAddress(address)}`,
      ))
    )
      return setError(confirmationCancelled('Withdraw'));

    await requestWithdraw({ token: 'USDC', toAddress: address.trim(), amount });
    setRequested(true);
    toast.show('✅ Withdrawal requested — pending approval', toast.LONG);
  }

  function showFailure(thrown: unknown) {
    const failure = readFailure(thrown);
    setError(withdrawFailureText(failure));
    if (refusalCode(failure) === 'BALANCE_NOT_ENOUGH') void reload();
  }

  const { submit, busy } = useSubmit(withdraw, showFailure);

  return {
    available,
    amountText,
    quote,
    address,
    setAddress,
    ownAddress,
    error,
    isRequested,
    busy,
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    fillMax: () => setAmountText(available > 0 ? toDecimalText(available) : ''),
    canSubmit: quote !== undefined && isAddr(address),
    onWithdraw: submit,
  };
}
