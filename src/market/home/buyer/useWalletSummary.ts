/*
 * Gathers the current user's balances, the wallet address and the total into one object for the
 * wallet header, with the total already formatted or masked by walletAmounts. Toggling flips local
 * state, which runs the masking again on the next render. Whenever the total, its texts or the
 * points change, a breadcrumb goes to the crash reporter.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useTotalInternalPrice } from '@/core/format/totalInternalPrice';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { crashReporter } from '@/platform/crashReporter';

import { walletAmounts } from './walletAmounts';

/** Follows the state store and asks for nothing. The amounts start hidden. */
export function useWalletSummary(isSeller: boolean) {
  const { qvrToken = '0', cvqToken = '0', smartAccountAddress } = useCurrentUser() ?? {};
  const total = useTotalInternalPrice() || 0;
  const [isShowingAmount, setShowingAmount] = useState(false);
  const amounts = walletAmounts(total, isShowingAmount);

  const leaveBreadcrumb = useEffectEvent((_key: string) =>
    crashReporter.addBreadcrumb({
      category: 'ui.wallet.header',
      message: 'WalletUserHeader:render',
      level: 'info',
      data: {
        currentValue: total,
        currentValueType: typeof total,
        isNan: Number.isNaN(total),
        ...amounts,
        qvrToken,
        isShowingAmount,
        isSeller,
      },
    }),
  );
  // An effect event is not a dependency, so this key alone decides when a breadcrumb is left; a
  // change of isSeller by itself leaves none.
  const key = [total, amounts.mainAmount, amounts.secondAmount, qvrToken].join('|');
  useEffect(() => {
    leaveBreadcrumb(key);
  }, [key]);

  return {
    ...amounts,
    hasWallet: Boolean(smartAccountAddress?.trim()),
    hasValue: total > 0,
    address: smartAccountAddress,
    qvrToken,
    cvqToken,
    isShowingAmount,
    toggleAmounts: () => setShowingAmount(!isShowingAmount),
  };
}

export type WalletSummary = ReturnType<typeof useWalletSummary>;
