/*
 * Holds what must outlive a single opening of the transfer form: the chosen token and the vesting
 * record. The balances are reduced to what may be sent before they reach the form. While they are
 * unknown, sendable stays undefined and checkAmount sets no upper limit.
 */
import { useState } from 'react';

import { useOnMoney } from '@/core/payment/useOnPayment';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';

import { TransferForm } from './TransferForm';
import { sendableBalances } from './transferRules';

interface Props {
  visible: boolean;
  balances: WalletOfflineBalances | undefined;
  moves?: readonly WalletActivityRow[];
  initialUsername?: string;
  onClose: () => void;
}

/** Each opening starts an empty form; the token choice stays. */
export function TransferSheet({ balances, ...sheet }: Props) {
  // Held here because a new key on the form discards the state inside it.
  const [token, setToken] = useState<BalanceToken>('vCVQ');
  // The key is null while the sheet is closed, so vesting is asked for only when it is open.
  const { data, reload } = useLoad(sheet.visible ? ['vesting'] : null, getVcvqBalance);
  const vesting = useLastPresent(data);
  useOnMoney(reload);

  return (
    <TransferForm
      key={useOpeningKey(sheet.visible)}
      {...sheet}
      token={token}
      onTokenChange={setToken}
      sendable={balances && sendableBalances(balances, vesting)}
      lockedVcvq={vesting?.locked ?? 0}
    />
  );
}
